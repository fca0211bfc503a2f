import type { Fen, Yuan } from '@/framework/api/records/money';
import { readAmount } from './readAmount';
import { movePoint, roundDecimal } from './roundDecimal';

/*
 * Money is added and multiplied in whole fen, which numbers hold exactly:
 * `toYuan(lines.reduce((sum, { price, count }) => sum + toFen(price) * count, 0))`.
 */

/** An amount in yuan, number or text, as whole fen; half a fen is rounded away from zero. */
export const toFen = (yuan: Yuan | string | null | undefined): Fen => roundDecimal(movePoint(readAmount(yuan), 2));

export const toYuan = (fen: Fen | string | null | undefined): Yuan => readAmount(fen) / 100;

/** A share of an amount, such as a fee of 0.6 %: `shareOf(fen, 0.6, 100)`. Rounded to whole fen like `toFen`. */
export const shareOf = (fen: Fen, part: number, whole = 1): Fen => {
  const decimals = String(part).split('.')[1]?.length ?? 0;
  return roundDecimal((fen * movePoint(part, decimals)) / (whole * 10 ** decimals));
};
