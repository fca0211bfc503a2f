import { PanResponder } from 'react-native';

interface Chart {
  width: number;
  /** Index of the last label. */
  last: number;
  selected?: number;
  onSelect: (index?: number) => void;
}

/** A touch that moves further than this isn't a tap. */
const TAP = 6;

/**
 * Selects a label by a tap, which also deselects it, or by a horizontal drag. A vertical drag scrolls the page: so
 * `tapHandlers` don't block the list around the chart, and only `dragHandlers`, for the outer view, keep the touch.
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
