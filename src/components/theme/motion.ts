import { Easing } from 'react-native';

/** Durations in milliseconds. */
export const motion = {
  pressIn: 80,
  pressOut: 160,
  fold: 200,
  sheetIn: 300,
  sheetOut: 220,
  picture: 160,
  badge: 240,
  /** A fade that replaces slides when the user prefers reduced motion. */
  reduced: 120,
  curve: Easing.bezier(0.2, 0, 0, 1),
} as const;

/** The opacity of pressed elements. Main buttons also shrink to `pillScale`. */
export const press = { text: 0.7, pill: 0.85, pillScale: 0.98, card: 0.9 } as const;
