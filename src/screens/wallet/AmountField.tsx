import { Text, View } from 'react-native';
import { TextInput } from '@/components/form/TextInput';
import * as Theme from '@/components/theme/Theme';

interface Props {
  label: string;
  value: string;
  onChangeText: (text: string) => void;
}

/** An amount in yuan, typed large. */
export const AmountField = ({ label, ...field }: Props) => (
  <View style={styles.row}>
    <Text aria-hidden style={styles.sign}>
      ¥
    </Text>
    <TextInput
      {...field}
      aria-label={label}
      autoFocus
      keyboardType="decimal-pad"
      clearButtonMode="while-editing"
      maxLength={12}
      iconStyle={styles.clear}
      style={styles.field}
    />
  </View>
);

const styles = Theme.createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 64,
    borderBottomWidth: 1,
    borderBottomColor: Theme.color_base_,
  },
  sign: { fontSize: 24, lineHeight: 36, fontWeight: '700', color: Theme.color_theme_darker },
  field: { flex: 1, height: 56, marginLeft: 8, fontSize: 40, fontWeight: '700', fontVariant: ['tabular-nums'] },
  clear: { fontSize: 16 },
});
