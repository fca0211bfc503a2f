import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

const TOUCH_SIZE = 44;

/** How much must be added on both sides of a box for it to be `size` long. */
const shortfall = (length: number, size: number): number => Math.max(0, (size - length) / 2);

/** Enlarges the press area of a small element to the size of a thumb. Pass both results to its `PressArea`. */
export const useTouchSlop = (size = TOUCH_SIZE) => {
  const [slop, setSlop] = useState({ x: 0, y: 0 });
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    const [x, y] = [shortfall(layout.width, size), shortfall(layout.height, size)];
    if (x !== slop.x || y !== slop.y) setSlop({ x, y });
  };
  return { onLayout, hitSlop: { left: slop.x, right: slop.x, top: slop.y, bottom: slop.y } };
};
