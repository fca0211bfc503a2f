import type { GestureResponderEvent } from 'react-native';
import { monotonicNow } from '@/platform/monotonicClock';

/** Milliseconds. Nobody can react sooner to what has just appeared under the finger. */
const REACTION_TIME = 650;
/** Two taps within this distance count as taps in the same position. */
const SAME_POSITION = 40;

interface Position {
  pageX: number;
  pageY: number;
}

let lastTap: Position | undefined;
/** Set when something has come or gone since the last tap. */
let changedAt: number | undefined;

/**
 * Call it when a dialog, a sheet, a screen or a tab has opened or closed, or a row has gone, so that other buttons may be
 * under the finger.
 */
export const recordViewChange = (): void => {
  changedAt = monotonicNow();
};

/** The last accepted tap, for `recordGone`. */
export const latestTap = (): object | undefined => lastTap;

/**
 * For something that was pressed by this tap and has gone: the next row or picture stands under the finger now. If the tap
 * has closed a whole page, that was recorded when it began to close: who goes back page by page needn't wait longer.
 */
export const recordGone = (tap?: object): void => {
  if (tap && tap === lastTap && changedAt === undefined) recordViewChange();
};

/** The position of a press by touch or mouse; undefined for the keyboard and screen readers. */
const positionOf = (press: Partial<GestureResponderEvent>): Position | undefined => {
  const { pageX, pageY, detail } = (press.nativeEvent ?? {}) as Partial<Position> & { detail?: number };
  return pageX === undefined || pageY === undefined || detail === 0 ? undefined : { pageX, pageY };
};

const isNearLastTap = ({ pageX, pageY }: Position): boolean =>
  lastTap !== undefined && Math.hypot(pageX - lastTap.pageX, pageY - lastTap.pageY) < SAME_POSITION;

const isSecondTapAt = (position: Position): boolean =>
  changedAt !== undefined && monotonicNow() - changedAt < REACTION_TIME && isNearLastTap(position);

/** A touch at another position ends a possible double tap, even where nothing can be pressed. */
export const recordTouchPosition = (touch: Partial<GestureResponderEvent>): void => {
  const position = positionOf(touch);
  if (position && !isNearLastTap(position)) lastTap = undefined;
};

/** A finger that scrolls ends a possible double tap, too: the rows that come are drawn in the views of others. */
export const recordScroll = (): void => {
  lastTap = undefined;
};

/**
 * Whether a press is the second one of a double tap, and would hit something that has just appeared at that position. A
 * quick tap elsewhere is accepted, and so is one on what was there before.
 */
export const isSecondTap = (press: Partial<GestureResponderEvent>): boolean => {
  const position = positionOf(press);
  return position !== undefined && isSecondTapAt(position);
};

/** Call it once for each press: false for an accidental second tap, which should be ignored. */
export const acceptTap = (press: GestureResponderEvent): boolean => {
  const position = positionOf(press);
  if (!position) return true;
  if (isSecondTapAt(position)) return false;
  lastTap = position;
  changedAt = undefined;
  return true;
};
