import { PanResponder } from 'react-native';

interface Chart {
  width: number;
  /** The place at the right end; places count from 0. */
  last: number;
  selected?: number;
  onSelect: (index?: number) => void;
}

/** Further than this a finger isn't tapping any more. */
const TAP = 6;

/**
 * Finds the place that a finger points at: by a tap, which also ends it, or drawn across. Up and down it scrolls the
 * page: a phone's list gets no finger that is held from its first touch. So `tapping` lets go of it, and only
 * `drawing`, for the view around, keeps it.
 */
export const createPointer = () => {
  let chart: Chart = { width: 1, last: 0, onSelect: () => undefined };
  let start = 0;
  const indexAt = (x: number): number => Math.min(chart.last, Math.max(0, Math.round((x / chart.width) * chart.last)));
  const tapHandlers = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onShouldBlockNativeResponder: () => false,
    onPanResponderGrant: ({ nativeEvent }) => {
      start = nativeEvent.locationX;
    },
    onPanResponderRelease: (_event, { dx, dy }) => {
      if (Math.hypot(dx, dy) > TAP) return;
      const index = indexAt(start);
      chart.onSelect(index === chart.selected ? undefined : index);
    },
  });
  const dragHandlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > TAP && Math.abs(dx) > Math.abs(dy),
    onPanResponderGrant: ({ nativeEvent }) => {
      start = nativeEvent.locationX;
      chart.onSelect(indexAt(start));
    },
    onPanResponderMove: (_event, { dx }) => chart.onSelect(indexAt(start + dx)),
    onPanResponderTerminationRequest: () => false,
  });
  return {
    tapping: tapHandlers.panHandlers,
    drawing: dragHandlers.panHandlers,
    update: (next: Chart): void => {
      chart = next;
    },
  };
};
