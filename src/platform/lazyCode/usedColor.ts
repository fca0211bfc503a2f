import { processColor } from 'react-native';

/** What the navigation library uses of the package `color`: how solid a colour is, and one for a shadow. */
const Color = (name: string) => {
  const value = Number(processColor(name));
  return {
    alpha: (opacity?: number) =>
      opacity === undefined
        ? (value >>> 24) / 255
        : `rgba(${[16, 8, 0].map((shift) => (value >>> shift) & 255).join()},${opacity})`,
  };
};

export default Color;
