/** How wide the bars and gaps of each symbol are, beginning with a bar. */
const symbolWidths =
  '212222 222122 222221 121223 121322 131222 122213 122312 132212 221213 221312 231212 112232 122132 122231 113222 ' +
  '123122 123221 223211 221132 221231 213212 223112 312131 311222 321122 321221 312212 322112 322211 212123 212321 ' +
  '232121 111323 131123 131321 112313 132113 132311 211313 231113 231311 112133 112331 132131 113123 113321 133121 ' +
  '313121 211331 231131 213113 213311 213131 311123 311321 331121 312113 312311 332111 314111 221411 431111 111224 ' +
  '111422 121124 121421 141122 141221 112214 112412 122114 122411 142112 142211 241211 221114 413111 241112 134111 ' +
  '111242 121142 121241 114212 124112 124211 411212 421112 421211 212141 214121 412121 111143 111341 131141 114113 ' +
  '114311 411113 411311 113141 114131 311141 411131 211412 211214 211232 2331112';

export const patterns: readonly string[] = symbolWidths.split(' ');

const FIRST_CHARACTER = 32;
const LAST_CHARACTER = 126;
/** Letters of both cases, digits and marks. */
const START_B = 104;
const STOP = 106;
const CHECKSUM_MODULUS = 103;

/** The symbols of a text as a CODE128 bar code; nothing where it can't be written as one. */
export const code128 = (text: string): number[] | undefined => {
  const codes = Array.from(text, (character) => character.charCodeAt(0));
  if (codes.length === 0 || codes.some((code) => code < FIRST_CHARACTER || code > LAST_CHARACTER)) return undefined;
  const values = codes.map((code) => code - FIRST_CHARACTER);
  const checksum = values.reduce((sum, value, index) => sum + value * (index + 1), START_B) % CHECKSUM_MODULUS;
  return [START_B, ...values, checksum, STOP];
};

/** Where the bars lie, in modules. */
export const toBars = (code: readonly number[]): { x: number; width: number }[] => {
  const widths = code.flatMap((symbol) => Array.from(patterns[symbol] ?? '', Number));
  let x = 0;
  return widths.flatMap((width, index) => {
    const bar = { x, width };
    x += width;
    return index % 2 === 0 ? [bar] : [];
  });
};
