/** Moves the decimal point in the written number, because 1.005 × 100 is less than 100.5 in binary. */
export const movePoint = (value: number, places: number): number => {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
};

/** Rounds to so many decimals, halves away from zero. */
export const roundDecimal = (value: number, places = 0): number => {
  const rounded = Math.round(movePoint(Math.abs(value), places));
  return Math.sign(value) * movePoint(rounded, -places);
};
