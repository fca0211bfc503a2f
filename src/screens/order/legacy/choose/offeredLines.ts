import type { AfterSaleGoodsGroup } from '../../../../parts/order/AfterSaleGoodsGroup';
import { toFen } from '../../../../utils/money/fen';
import { GOOD_TYPE_ALIAS } from '../../../../utils/order/orderStatus';
import { isGift, isWrap, shownLine, type LegacyLine } from '../legacyLines';

export interface OfferedLine {
  line: LegacyLine;
  isTicked: boolean;
  /** How many of its pieces. */
  count: number;
}

/** Lines that were offered before keep what was chosen of them, as far as that is still there. */
export const offerLines = (lines: readonly LegacyLine[], former: readonly OfferedLine[] = []): OfferedLine[] =>
  lines.map((line) => {
    const known = former.find((one) => one.line.order_son_id === line.order_son_id);
    const amount = Number(line.amount);
    return { line, isTicked: known?.isTicked ?? false, count: Math.min(known?.count ?? amount, amount) };
  });

/** What was ticked, with so many pieces of each as were wanted. */
export const chosenOf = (lines: readonly OfferedLine[]): LegacyLine[] =>
  lines.filter(({ isTicked }) => isTicked).map(({ line, count }) => ({ ...line, amount: count }));

const kindOf = (line: LegacyLine): GOOD_TYPE_ALIAS => {
  if (isGift(line)) return GOOD_TYPE_ALIAS.gift;
  return isWrap(line) ? GOOD_TYPE_ALIAS.wrapper : GOOD_TYPE_ALIAS.good;
};

/** A line as the row of today's refunds takes it. Its pieces have no ids of their own. */
export const groupOf = (line: LegacyLine): AfterSaleGoodsGroup => {
  const { picture, title, sku, count } = shownLine(line);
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
