/** Fen to yuan; what can't be read counts as 0. */
export { toYuan as parsePrice } from '../money/fen';
