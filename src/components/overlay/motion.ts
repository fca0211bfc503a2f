import { AccessibilityInfo, Animated, Platform } from 'react-native';
import * as Theme from '../theme/Theme';

/** The browser has no native driver, and would log a warning for every animation. */
export const hasNativeDriver = Platform.OS !== 'web';

let isReduced = false;
const setReduced = (value: boolean): void => {
  isReduced = value;
};
void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);

/** Whether the user has chosen reduced motion in the phone's settings: overlays then fade instead of sliding. */
export const isMotionReduced = (): boolean => isReduced;

/** Animates an overlay's progress to 1 (shown) or 0 (hidden). */
export const animateTo = (progress: Animated.Value, toValue: 0 | 1): Animated.CompositeAnimation =>
  Animated.timing(progress, {
    toValue,
    duration: isReduced ? Theme.motion.reduced : toValue ? Theme.motion.sheetIn : Theme.motion.sheetOut,
    easing: Theme.motion.curve,
    useNativeDriver: hasNativeDriver,
    isInteraction: false,
  });
