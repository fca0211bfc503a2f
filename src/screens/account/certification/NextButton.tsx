import { Text, View } from 'react-native';
import { PressArea } from '../../../components/form/PressArea';
import * as Theme from '../../../components/theme/Theme';

interface Props {
  text: string;
  disabled?: boolean;
  onPress: () => unknown;
}

/** The one way on, at the foot of each step of a certification. */
export const NextButton = ({ text, disabled, onPress }: Props) => (
  <View style={styles.foot}>
    <PressArea
      disabled={disabled}
      onPress={onPress}
      pressedOpacity={Theme.press.pill}
      pressedScale={Theme.press.pillScale}
    >
      <View style={[styles.pill, disabled && styles.off]}>
        <Text style={Theme.buttonStyle.confirm}>{text}</Text>
      </View>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  foot: { padding: 12, paddingBottom: 12 + Theme.IPHONE_X_LANDSCOPE, backgroundColor: Theme.color_background },
  pill: {
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_theme,
  },
  off: { opacity: 0.4 },
});
