import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { Toggle } from './Toggle';

interface Props {
  title: string;
  /** The title as it is drawn, where not all of it looks alike. */
  children?: ReactNode;
  isOn: boolean;
  onChange: (isOn: boolean) => unknown;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** Something that is on or off, with the switch at its right. */
export const ToggleRow = ({ title, children = title, isOn, onChange, style, titleStyle }: Props) => (
  <View style={[styles.row, style]}>
    <Text style={[styles.title, titleStyle]}>{children}</Text>
    <Toggle isOn={isOn} label={title} onChange={onChange} />
  </View>
);

const styles = Theme.createStyle({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...Theme.commonStyles.font_base, flexShrink: 1, marginRight: 12 },
});
