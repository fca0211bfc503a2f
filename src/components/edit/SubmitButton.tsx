import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '../form/PressArea';
import { usePressGuard } from '../form/pressGuard';
import * as Theme from '../theme/Theme';

export interface SubmitButtonProps {
  text: string;
  /** Without it the button is dimmed and ignores presses. */
  allow?: boolean;
  onSubmit: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** The full-width button at the end of a form. While a submit is running, further presses are ignored. */
export function SubmitButton({ text, allow = false, onSubmit, style }: SubmitButtonProps) {
  const guard = usePressGuard();
  return (
    <PressArea
      keepsFocus
      disabled={!allow}
      pressedOpacity={Theme.press.pill}
      pressedScale={Theme.press.pillScale}
      onPress={() => guard(onSubmit)}
      style={[styles.pill, style]}
    >
      <View style={[styles.face, !allow && styles.dimmed]}>
        <Text style={styles.text}>{text}</Text>
      </View>
    </PressArea>
  );
}

const styles = Theme.createStyle({
  pill: { width: '100%', marginTop: 32, borderRadius: 22, overflow: 'hidden' },
  face: { height: 44, alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.color_hightlight },
  dimmed: { opacity: 0.4 },
  text: { fontSize: 20, lineHeight: 28, fontWeight: Theme.text_weight_medium, color: Theme.color_background },
});
