import { PanResponder } from 'react-native';

interface Drawn {
  width: number;
  /** The place at the right end; places count from 0. */
  last: number;
  selected?: number;
  onSelect: (place?: number) => void;
}

/** Further than this a finger isn't tapping any more. */
const TAP = 6;

/** Finds the place that a finger points at: by a tap, which also ends it, or drawn across. Up and down it scrolls. */
export const createPointer = () => {
  let drawn: Drawn = { width: 1, last: 0, onSelect: () => undefined };
  let start = 0;
  let isAcross = false;
  const placeAt = (x: number): number => Math.min(drawn.last, Math.max(0, Math.round((x / drawn.width) * drawn.last)));
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: ({ nativeEvent }) => {
      start = nativeEvent.locationX;
      isAcross = false;
    },
    onPanResponderMove: (_event, { dx, dy }) => {
      isAcross ||= Math.abs(dx) > TAP && Math.abs(dx) > Math.abs(dy);
      if (isAcross) drawn.onSelect(placeAt(start + dx));
    },
    onPanResponderRelease: (_event, { dx, dy }) => {
      if (isAcross || Math.hypot(dx, dy) > TAP) return;
      const place = placeAt(start);
      drawn.onSelect(place === drawn.selected ? undefined : place);
    },
  });
  return {
    panHandlers,
    follow: (next: Drawn): void => {
      drawn = next;
    },
  };
};
