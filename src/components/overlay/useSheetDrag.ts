import { useState } from 'react';
import { Animated, PanResponder, type LayoutChangeEvent } from 'react-native';
import * as Theme from '../theme/Theme';
import { animateTo } from './motion';

/** The height of the area at a sheet's top by which it can be dragged. */
const HEADER_HEIGHT = 52;
/** A dragged sheet closes beyond this fraction of its height, or above this speed. */
const CLOSING_SHARE = 0.35;
const CLOSING_SPEED = 0.5;

/** The position of a sheet, its travel distance, and the drag on its header that closes it. */
const createSheet = (progress: Animated.Value, close: () => void) => {
  const layout = { windowHeight: Theme.SCREEN_HEIGHT, top: 0 };
  const distance = new Animated.Value(Theme.SCREEN_HEIGHT);
  const height = (): number => Math.max(layout.windowHeight - layout.top, 1);
  const onRelease = (dy: number, vy: number): void => {
    if (dy > height() * CLOSING_SHARE || vy > CLOSING_SPEED) close();
    else animateTo(progress, 1).start();
  };
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy, moveY }) => {
      const start = moveY - dy - layout.top;
      return dy > 6 && dy > 2 * Math.abs(dx) && start >= 0 && start <= HEADER_HEIGHT;
    },
    onPanResponderMove: (_event, { dy }) => progress.setValue(1 - Math.max(dy, 0) / height()),
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_event, { dy, vy }) => onRelease(dy, vy),
    onPanResponderTerminate: () => onRelease(0, 0),
  });
  /** Combines the window's height and the space above the sheet, which come from two layout events. */
  const measure =
    (side: keyof typeof layout) =>
    ({ nativeEvent }: LayoutChangeEvent): void => {
      layout[side] = nativeEvent.layout.height;
      distance.setValue(height());
    };
  return {
    panHandlers,
    translateY: Animated.multiply(Animated.subtract(1, progress), distance),
    onWindowLayout: measure('windowHeight'),
    onBlankLayout: measure('top'),
  };
};

/** `close` must be a stable function. */
export const useSheetDrag = (progress: Animated.Value, close: () => void) =>
  useState(() => createSheet(progress, close))[0];
