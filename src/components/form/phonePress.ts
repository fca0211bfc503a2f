import type { GestureResponderEvent } from 'react-native';
import type { PressAreaProps } from './PressArea';

/** Additional props of a press area for the phones' screen readers. */
export const phonePress = ({ role, disabled, onPress, ...area }: PressAreaProps): object => {
  // Android would read the texts in such an area as another button.
  if (role === 'none') return { accessible: false, focusable: false, importantForAccessibility: 'no' };
  return {
    // React Native has no state for "pressed", only for "selected".
    'aria-selected': area['aria-selected'] ?? area['aria-pressed'],
    // VoiceOver would otherwise tap the middle, where another button may be.
    onAccessibilityTap: onPress && ((event: GestureResponderEvent) => (disabled ? undefined : onPress(event))),
  };
};
