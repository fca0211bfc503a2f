import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { Toggle } from './Toggle';

interface Props {
  title: string;
  /** Replaces the title where parts of it have different styles. */
  children?: ReactNode;
  isOn: boolean;
  onChange: (isOn: boolean) => unknown;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** A setting that is on or off, with a switch on the right. */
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
