import { Text, View } from 'react-native';
import { Toggle } from '../../../../components/form/Toggle';
import * as Theme from '../../../../components/theme/Theme';

interface Props {
  title: string;
  note?: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

/** A service that all goods of a site get or don't. */
export const SwitchRow = ({ title, note, isOn, onChange }: Props) => (
  <View style={styles.row}>
    <Text style={Theme.commonStyles.font_base}>
      {title}
      {Boolean(note) && <Text style={styles.note}>{note}</Text>}
    </Text>
    <Toggle isOn={isOn} label={title} onChange={onChange} />
  </View>
);

const styles = Theme.createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    borderBottomWidth: 0.5,
    borderBottomColor: Theme.color_line,
  },
  note: { fontSize: 12, color: Theme.color_secondary },
});
