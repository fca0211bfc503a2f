import type { AfterSaleGoodsGroup } from '@/parts/order/AfterSaleGoodsGroup';
import { toFen } from '@/utils/money/fen';
import { GOOD_TYPE_ALIAS } from '@/utils/order/orderStatus';
import { isGift, isWrap, toDisplayLine, type LegacyLine } from '../legacyLines';

export interface SelectableLine {
  line: LegacyLine;
  isTicked: boolean;
  /** How many pieces of the line are chosen. */
  count: number;
}

/** Lines of `previous` keep their tick and their count, but no more than is left. */
export const toSelectableLines = (
  lines: readonly LegacyLine[],
  previous: readonly SelectableLine[] = [],
): SelectableLine[] =>
  lines.map((line) => {
    const former = previous.find((one) => one.line.order_son_id === line.order_son_id);
    const amount = Number(line.amount);
    return { line, isTicked: former?.isTicked ?? false, count: Math.min(former?.count ?? amount, amount) };
  });

/** The ticked lines, with the chosen number of pieces. */
export const chosenLines = (lines: readonly SelectableLine[]): LegacyLine[] =>
  lines.filter(({ isTicked, count }) => isTicked && count > 0).map(({ line, count }) => ({ ...line, amount: count }));

const kindOf = (line: LegacyLine): GOOD_TYPE_ALIAS => {
  if (isGift(line)) return GOOD_TYPE_ALIAS.gift;
  return isWrap(line) ? GOOD_TYPE_ALIAS.wrapper : GOOD_TYPE_ALIAS.good;
};

/** A line as a row of today's refunds. Its pieces have no ids of their own. */
export const toGoodsGroup = (line: LegacyLine): AfterSaleGoodsGroup => {
  const { picture, title, sku, count } = toDisplayLine(line);
  const [color = '', size = ''] = sku;
  return {
    sku: line.order_son_id,
    goodsTypeAlias: kindOf(line),
    image: picture,
    snapshotName: title,
    color,
    size,
    price: toFen(line.price),
    ids: Array.from({ length: count }, () => line.order_son_id),
  };
};
