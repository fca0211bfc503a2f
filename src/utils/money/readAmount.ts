/** A number as it is, a text by the decimal number at its start; anything else counts as 0. */
export const readAmount = (value: unknown): number => {
  const amount = typeof value === 'number' ? value : parseFloat(String(value));
  return Number.isFinite(amount) ? amount : 0;
};
