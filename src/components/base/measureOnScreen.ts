import { Dimensions } from 'react-native';
import { Navigator } from '@/framework/navigation/Navigator';
import * as Theme from '../theme/Theme';

/** The position and size of a view, measured from the app's top left corner. */
export interface ScreenRect {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Any native view. */
export interface Target {
  measureInWindow: (callback: (x: number, y: number, width: number, height: number) => void) => void;
}

/** Milliseconds. Phones report the end of an animation before the view can be measured at its final position. */
const RETRY_DELAY = 50;

/** In a wide browser window the app is centred: positions count from its own left edge. */
const frameLeft = (): number => (Dimensions.get('window').width - Theme.SCREEN_WIDTH) / 2;

const isSame = (one: ScreenRect, other?: ScreenRect): boolean =>
  one.left === other?.left && one.top === other.top && one.width === other.width && one.height === other.height;

/** Measures a view once it has stopped moving, because one on a page that slides in would be measured off-screen. */
export const measureOnScreen = (target: Target, onMeasured: (rect: ScreenRect) => void): void => {
  const measure = (last?: ScreenRect): void =>
    target.measureInWindow((x, top, width, height) => {
      const rect = { left: x - frameLeft(), top, width, height };
      if (isSame(rect, last)) onMeasured(rect);
      else setTimeout(() => measure(rect), RETRY_DELAY);
    });
  const transition = Navigator.checkTransition();
  if (transition === true) measure();
  else void transition.then(() => measure());
};
