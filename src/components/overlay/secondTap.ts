import type { GestureResponderEvent } from 'react-native';
import { monotonicNow } from '../../platform/monotonicClock';

/** Milliseconds. Nobody sees, understands and answers sooner what has come up under the finger. */
const READING = 650;
/** A finger that stays where it is hits within this distance. */
const SAME_PLACE = 40;

interface Place {
  pageX: number;
  pageY: number;
}

let last: Place | undefined;
/** When something opened or closed since the last tap. */
let changedAt: number | undefined;

/** A dialog, a sheet, a screen or a tab has opened or gone: other things lie under the finger than a moment ago. */
export const noteNewSight = (): void => {
  changedAt = monotonicNow();
};

/** Where a finger or the mouse pressed; nothing for the keyboard and for screen readers. */
const placeOf = (press: Partial<GestureResponderEvent>): Place | undefined => {
  const { pageX, pageY, detail } = (press.nativeEvent ?? {}) as Partial<Place> & { detail?: number };
  return pageX === undefined || pageY === undefined || detail === 0 ? undefined : { pageX, pageY };
};

const isWhereLast = ({ pageX, pageY }: Place): boolean =>
  last !== undefined && Math.hypot(pageX - last.pageX, pageY - last.pageY) < SAME_PLACE;

const isSecond = (place: Place): boolean =>
  changedAt !== undefined && monotonicNow() - changedAt < READING && isWhereLast(place);

/** A finger that comes down elsewhere has left the place, whatever it presses there: words that lead on, for one. */
export const notePlace = (touch: Partial<GestureResponderEvent>): void => {
  const place = placeOf(touch);
  if (place && !isWhereLast(place)) last = undefined;
};

/**
 * Whether a press is the second of a double or an impatient tap, and would fall on what has just come up in that place.
 * A quick tap elsewhere is meant, and so is one on what was there before.
 */
export const isSecondTap = (press: Partial<GestureResponderEvent>): boolean => {
  const place = placeOf(press);
  return place !== undefined && isSecond(place);
};

/** Asked once for each press, by whatever was pressed: false for a second tap. */
export const takesTap = (press: GestureResponderEvent): boolean => {
  const place = placeOf(press);
  if (!place) return true;
  if (isSecond(place)) return false;
  last = place;
  changedAt = undefined;
  return true;
};
