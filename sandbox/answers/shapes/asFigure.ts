/** A text of digits alone, which some servers write as a number. */
export const asFigure = (text: string): string =>
  /^[1-9]\d*$/.test(text) ? (Number(text) as unknown as string) : text;
