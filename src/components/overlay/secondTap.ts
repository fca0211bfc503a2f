import type { GestureResponderEvent } from 'react-native';
import { monotonicNow } from '../../platform/monotonicClock';

/** Milliseconds. Nobody reacts sooner to what has just appeared under the finger. */
const REACTION_TIME = 650;
/** Two taps within this distance count as taps in the same position. */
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

/** A touch in another position ends a possible double tap, also where nothing can be pressed. */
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

/** Called once for each press: false for a second tap, which is to be ignored. */
export const acceptTap = (press: GestureResponderEvent): boolean => {
  const position = positionOf(press);
  if (!position) return true;
  if (isSecondTapAt(position)) return false;
  lastTap = position;
  changedAt = undefined;
  return true;
};
