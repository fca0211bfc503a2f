import type { GestureResponderEvent } from 'react-native';
import type { PressAreaProps } from './PressArea';

/** What the phones' screen readers have to know of a press area. */
export const phonePress = ({ role, disabled, onPress, ...area }: PressAreaProps): object => {
  // Android would read such an area's texts as one more button.
  if (role === 'none') return { accessible: false, focusable: false, importantForAccessibility: 'no' };
  return {
    // React Native doesn't know what is pressed, only what is selected.
    'aria-selected': area['aria-selected'] ?? area['aria-pressed'],
    // VoiceOver would otherwise touch the middle, where another button may lie.
    onAccessibilityTap: onPress && ((event: GestureResponderEvent) => (disabled ? undefined : onPress(event))),
  };
};
