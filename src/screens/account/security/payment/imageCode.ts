import type { TextStyle, ViewStyle } from 'react-native';

/** A whole number from `min` to `max`, both included. */
export const getRandomNumber = (min: number, max: number): number => Math.floor(Math.random() * (max + 1 - min)) + min;

const DIGITS = [48, 57] as const;
const LETTERS = [97, 122] as const;

const drawCharacter = (): string => {
  const [first, last] = getRandomNumber(0, 1) ? LETTERS : DIGITS;
  return String.fromCharCode(getRandomNumber(first, last));
};

const turned = (): ViewStyle => ({ transform: [{ rotate: `${getRandomNumber(-10, 10)}deg` }] });

const characterStyle = (): TextStyle => ({
  ...turned(),
  fontSize: getRandomNumber(14, 20),
  fontWeight: getRandomNumber(0, 1) ? 'bold' : 'normal',
});

export interface ImageCode {
  displayImageCode: string[];
  /** One for each character, and the place of the strike line as the fifth. */
  displayImageCodeStyles: TextStyle[];
}

/** Four characters that a person reads off the screen. */
export const changeImageCode = (): ImageCode => ({
  displayImageCode: Array.from({ length: 4 }, drawCharacter),
  displayImageCodeStyles: [
    ...Array.from({ length: 4 }, characterStyle),
    { ...turned(), left: getRandomNumber(0, 43), top: getRandomNumber(15, 25) },
  ],
});
