import type { PaintWindow } from './types';

export const paintWindow = (() => undefined) satisfies PaintWindow;
