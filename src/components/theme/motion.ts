import { Easing } from 'react-native';

/** Times in milliseconds. */
export const motion = {
  pressIn: 80,
  pressOut: 160,
  fold: 200,
  sheetIn: 300,
  sheetOut: 220,
  picture: 160,
  badge: 240,
  /** Fade that replaces slides when the user prefers reduced motion. */
  reduced: 120,
  curve: Easing.bezier(0.2, 0, 0, 1),
} as const;

/** Opacity of what a finger presses. Main pills also shrink to `pillScale`. */
export const press = { text: 0.7, pill: 0.85, pillScale: 0.98, card: 0.9 } as const;
