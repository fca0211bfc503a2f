import type { SetWindowColor } from './types';

export const setWindowColor = (() => undefined) satisfies SetWindowColor;
