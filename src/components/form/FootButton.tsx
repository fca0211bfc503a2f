import { Text, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from './PressArea';
import * as Theme from '../theme/Theme';

interface Props {
  text: string;
  onPress: () => unknown;
  /** Grey, because something is missing. */
  isGrey?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The full-width button at the foot of a screen. */
export const FootButton = ({ text, onPress, isGrey = false, disabled, style }: Props) => (
  <PressArea
    disabled={disabled}
    pressedOpacity={Theme.press.pill}
    onPress={onPress}
    style={[styles.button, isGrey && styles.grey, style]}
  >
    <Text style={Theme.buttonStyle.confirm}>{text}</Text>
  </PressArea>
);

const styles = Theme.createStyle({
  button: {
    height: 48 + Theme.BOTTOM_OFFSET,
    paddingBottom: Theme.BOTTOM_OFFSET,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_hightlight,
  },
  grey: { backgroundColor: '#CCCCCC' },
});
