import type { LegacyGiftOrWrap, LegacyOrder, LegacyOrderGoods } from '@/framework/api/records/legacyOrder';
import { fenText } from '@/utils/money/fenText';
import { toFen } from '@/utils/money/fen';
import { STATUS_CANNOT_REFUND_RETURN, STATUS_RELATED_REFUND_RETURN } from './lineStates';

/** A line of an older order: goods, a gift or a box. */
export type LegacyLine = LegacyOrderGoods | LegacyGiftOrWrap;

/** Lines of an application have another field for their kind. */
type AnyLine = LegacyLine | { name: string; file_code: string };

/** The vouchers of goods may be a `file_code`, too, but goods have no `name`. */
const isGoods = (line: AnyLine): line is LegacyOrderGoods => !('file_code' in line && line.name);

export const isGift = (line: LegacyLine): boolean => 'type' in line && line.type === 'gift';
export const isWrap = (line: LegacyLine): boolean => 'type' in line && line.type === 'wrap';

export const piecesOf = (lines: readonly { amount?: number }[]): number =>
  lines.reduce((sum, { amount = 0 }) => sum + Number(amount), 0);

/** As a `GoodsLine` shows it. */
export const toDisplayLine = (line: AnyLine & { price: number; amount: number }) => ({
  picture: isGoods(line) ? line.img : line.file_code,
  location: isGoods(line) ? [line.market_name, line.market_floor, line.market_dangkou] : [],
  title: isGoods(line) ? [line.gno, line.title].filter(Boolean).join(' ') : line.name,
  sku: isGoods(line) ? [line.color, line.size] : [],
  price: fenText(toFen(line.price)),
  count: Number(line.amount),
});

const isInAfterSale = ({ status }: LegacyLine): boolean => STATUS_RELATED_REFUND_RETURN.includes(Number(status));
const canApplyFor = ({ status }: LegacyLine): boolean => !STATUS_CANNOT_REFUND_RETURN.includes(Number(status));

/** Whether any line isn't in a refund, return or exchange. */
export const hasActionableGoods = (lines: readonly LegacyLine[]): boolean => lines.some((line) => !isInAfterSale(line));

/** A refund can include all lines. */
export const refundLines = ({ list, gift_or_wraps = [] }: LegacyOrder): LegacyLine[] => [...list, ...gift_or_wraps];

/** A return never includes boxes, and gifts only if the team accepts them. */
export const returnLines = ({ list, gift_or_wraps = [], common_params }: LegacyOrder): LegacyLine[] => [
  ...list,
  ...(common_params.is_return_gift ? gift_or_wraps.filter(isGift) : []),
];

export const refundable = (order: LegacyOrder): LegacyLine[] => refundLines(order).filter(canApplyFor);
export const returnable = (order: LegacyOrder): LegacyLine[] => returnLines(order).filter(canApplyFor);
