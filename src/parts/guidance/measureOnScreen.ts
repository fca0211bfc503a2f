import { Dimensions } from 'react-native';
import * as Theme from '../../components/theme/Theme';
import type { Place } from './CoachMark';

/** A view that can say where it is. */
export interface Target {
  measureInWindow: (callback: (x: number, y: number, width: number, height: number) => void) => void;
}

/** In a wide browser window the app stands in the middle: its own left edge counts as 0. */
const frameLeft = (): number => (Dimensions.get('window').width - Theme.SCREEN_WIDTH) / 2;

export const measureOnScreen = (target: Target, give: (place: Place) => void): void =>
  target.measureInWindow((x, top, width, height) => give({ left: x - frameLeft(), top, width, height }));
