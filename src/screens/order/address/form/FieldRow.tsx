import { Text, View } from 'react-native';
import { TextInput, type TextInputProps } from '@/components/form/TextInput';
import * as Theme from '@/components/theme/Theme';

interface Props extends Omit<TextInputProps, 'style'> {
  title: string;
}

export const ROW_HEIGHT = 56;

/** A title with its field behind it. */
export const FieldRow = ({ title, ...input }: Props) => (
  <View style={fieldStyles.row}>
    <Text style={fieldStyles.title}>{title}:</Text>
    <TextInput
      aria-label={title}
      placeholder="请填写"
      maxLength={20}
      clearButtonMode="while-editing"
      {...input}
      style={styles.input}
    />
  </View>
);

export const fieldStyles = Theme.createStyle({
  row: {
    ...Theme.borderStyle.border_bottom_shallow,
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
  },
  title: { width: 77, fontSize: 15, lineHeight: 22, color: Theme.color_base_ },
});

const styles = Theme.createStyle({
  input: { flex: 1, height: ROW_HEIGHT, fontSize: 15, color: Theme.color_theme_darker },
});
