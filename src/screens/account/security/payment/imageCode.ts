import type { TextStyle, ViewStyle } from 'react-native';

/** A whole number from `min` to `max`, both included. */
export const getRandomNumber = (min: number, max: number): number => Math.floor(Math.random() * (max + 1 - min)) + min;

const DIGITS = [48, 57] as const;
const LETTERS = [97, 122] as const;

const randomCharacter = (): string => {
  const [first, last] = getRandomNumber(0, 1) ? LETTERS : DIGITS;
  return String.fromCharCode(getRandomNumber(first, last));
};

const randomRotation = (): ViewStyle => ({ transform: [{ rotate: `${getRandomNumber(-10, 10)}deg` }] });

const characterStyle = (): TextStyle => ({
  ...randomRotation(),
  fontSize: getRandomNumber(14, 20),
  fontWeight: getRandomNumber(0, 1) ? 'bold' : 'normal',
});

export interface ImageCode {
  displayImageCode: string[];
  /** One for each character; the fifth is for the line across them. */
  displayImageCodeStyles: TextStyle[];
}

/** Four random characters, drawn in random styles. */
export const changeImageCode = (): ImageCode => ({
  displayImageCode: Array.from({ length: 4 }, randomCharacter),
  displayImageCodeStyles: [
    ...Array.from({ length: 4 }, characterStyle),
    { ...randomRotation(), left: getRandomNumber(0, 43), top: getRandomNumber(15, 25) },
  ],
});
