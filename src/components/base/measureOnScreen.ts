import { Dimensions } from 'react-native';
import { Navigator } from '../../framework/navigation/Navigator';
import * as Theme from '../theme/Theme';

/** Where a view stands, counted from the app's top left corner. */
export interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** A view that can say where it is. */
export interface Target {
  measureInWindow: (callback: (x: number, y: number, width: number, height: number) => void) => void;
}

/** A phone reports the end of an animation before it measures the view where it came to rest. */
const LOOK_AGAIN = 50;

/** In a wide browser window the app stands in the middle: its own left edge counts as 0. */
const frameLeft = (): number => (Dimensions.get('window').width - Theme.SCREEN_WIDTH) / 2;

const isSame = (one: Place, other?: Place): boolean =>
  one.left === other?.left && one.top === other.top && one.width === other.width && one.height === other.height;

/** Finds out where a view stands, once it stands still. One on a page that slides in counts as lying beside the screen. */
export const measureOnScreen = (target: Target, give: (place: Place) => void): void => {
  const look = (last?: Place): void =>
    target.measureInWindow((x, top, width, height) => {
      const place = { left: x - frameLeft(), top, width, height };
      if (isSame(place, last)) give(place);
      else setTimeout(() => look(place), LOOK_AGAIN);
    });
  const transition = Navigator.checkTransition();
  if (transition === true) look();
  else void transition.then(() => look());
};
