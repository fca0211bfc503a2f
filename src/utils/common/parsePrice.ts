/** Fen to yuan; invalid amounts count as 0. */
export { toYuan as parsePrice } from '../money/fen';
