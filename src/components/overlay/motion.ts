import { AccessibilityInfo, Animated, Platform } from 'react-native';
import * as Theme from '../theme/Theme';

/** The browser has no native driver and would complain on every animation. */
export const hasNativeDriver = Platform.OS !== 'web';

let isReduced = false;
const setReduced = (value: boolean): void => {
  isReduced = value;
};
void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);

/** Whether the user asked the phone for less motion: what would slide then fades. */
export const isMotionReduced = (): boolean => isReduced;

/** Moves an overlay's progress to 1 (shown) or 0 (away). */
export const animateTo = (progress: Animated.Value, toValue: 0 | 1): Animated.CompositeAnimation =>
  Animated.timing(progress, {
    toValue,
    duration: isReduced ? Theme.motion.reduced : toValue ? Theme.motion.sheetIn : Theme.motion.sheetOut,
    easing: Theme.motion.curve,
    useNativeDriver: hasNativeDriver,
    isInteraction: false,
  });
