import { Animated } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';

const DURATION = 400;
/** A pull opens the picture beyond this share of the height, or at this speed in points per millisecond. */
const MIN_DISTANCE = 0.2;
const MIN_VELOCITY = 0.5;

/** Slides the results over the searched picture, and down again by a pull. */
export class SlideOver {
  /** 0: the results cover the picture. 1: the picture is fully visible. */
  readonly openness = new Animated.Value(1);
  /** Distance in points that the results slide down. */
  travel = Theme.SCREEN_HEIGHT;

  moveTo(isOpen: boolean, duration = DURATION): Promise<void> {
    const toValue = isOpen ? 1 : 0;
    return new Promise((resolve) =>
      Animated.timing(this.openness, {
        toValue,
        duration: isMotionReduced() ? Theme.motion.reduced : duration,
        easing: Theme.motion.curve,
        useNativeDriver: hasNativeDriver,
      }).start(() => resolve()),
    );
  }

  onPull = (distance: number): void => this.openness.setValue(Math.min(Math.max(distance / this.travel, 0), 1));

  /** Whether a pull that ends here opens the picture. */
  isOpening = (distance: number, speed: number): boolean =>
    speed > MIN_VELOCITY || (speed > -MIN_VELOCITY && distance > this.travel * MIN_DISTANCE);
}
