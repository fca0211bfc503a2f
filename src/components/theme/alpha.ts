/** The colour at an opacity from 0 to 1, as #RRGGBBAA. */
export const alpha = (colour: string, opacity: number): string => {
  const byte = Math.round(Math.min(Math.max(opacity, 0), 1) * 255);
  return `${colour.slice(0, 7)}${byte.toString(16).padStart(2, '0').toUpperCase()}`;
};
