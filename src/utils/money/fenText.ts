import type { Fen } from '@/framework/api/records/money';
import { formatPrice } from '../common/formatPrice';
import { toYuan } from './fen';

/** "¥12.50" for 1250 fen. */
export const fenText = (fen: Fen): string => `¥${formatPrice(toYuan(fen))}`;
