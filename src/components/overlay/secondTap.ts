import type { GestureResponderEvent } from 'react-native';
import { monotonicNow } from '../../platform/monotonicClock';

/** Milliseconds. Nobody sees, understands and answers sooner what has come up under the finger. */
const REACTION_TIME = 650;
/** A finger that stays where it is hits within this distance. */
const SAME_POSITION = 40;

interface Position {
  pageX: number;
  pageY: number;
}

let lastTap: Position | undefined;
/** When something opened or closed since the last tap. */
let changedAt: number | undefined;

/** A dialog, a sheet, a screen or a tab has opened or gone: other things lie under the finger than a moment ago. */
export const recordViewChange = (): void => {
  changedAt = monotonicNow();
};

/** Where a finger or the mouse pressed; nothing for the keyboard and for screen readers. */
const positionOf = (press: Partial<GestureResponderEvent>): Position | undefined => {
  const { pageX, pageY, detail } = (press.nativeEvent ?? {}) as Partial<Position> & { detail?: number };
  return pageX === undefined || pageY === undefined || detail === 0 ? undefined : { pageX, pageY };
};

const isNearLastTap = ({ pageX, pageY }: Position): boolean =>
  lastTap !== undefined && Math.hypot(pageX - lastTap.pageX, pageY - lastTap.pageY) < SAME_POSITION;

const isSecondTapAt = (position: Position): boolean =>
  changedAt !== undefined && monotonicNow() - changedAt < REACTION_TIME && isNearLastTap(position);

/** A finger that comes down elsewhere has left the place, whatever it presses there: words that lead on, for one. */
export const recordTouchPosition = (touch: Partial<GestureResponderEvent>): void => {
  const position = positionOf(touch);
  if (position && !isNearLastTap(position)) lastTap = undefined;
};

/**
 * Whether a press is the second of a double or an impatient tap, and would fall on what has just come up in that place.
 * A quick tap elsewhere is meant, and so is one on what was there before.
 */
export const isSecondTap = (press: Partial<GestureResponderEvent>): boolean => {
  const position = positionOf(press);
  return position !== undefined && isSecondTapAt(position);
};

/** Asked once for each press, by whatever was pressed: false for a second tap. */
export const acceptTap = (press: GestureResponderEvent): boolean => {
  const position = positionOf(press);
  if (!position) return true;
  if (isSecondTapAt(position)) return false;
  lastTap = position;
  changedAt = undefined;
  return true;
};
