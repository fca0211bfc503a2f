import { ApiClient } from '@/framework/api/ApiClient';
import type { Piece } from '@/framework/api/records/order';
import type { AfterSaleGoodsGroup } from '@/parts/order/AfterSaleGoodsGroup';
import { dateFormatter } from '@/utils/date/format';
import { APPLY_STATUS, GOOD_TYPE_ALIAS, PACKAGE_GOOD_STATUS as STATE } from '@/utils/order/orderStatus';

export interface ChoiceGroup extends AfterSaleGoodsGroup {
  isTicked: boolean;
  /** How many pieces of the row are chosen. */
  count: number;
  tip?: string;
}

const PAGE_SIZE = 50;

export const fetchPieces = async (packageID: string): Promise<Piece[]> => {
  const fetchPage = async (page: number) =>
    (await ApiClient.warehouse.getPackageDetails({ packageID, page, pageSize: PAGE_SIZE })).data;
  const first = await fetchPage(1);
  const others = Array.from({ length: Math.max(0, first.pageCount - 1) }, (_, index) => fetchPage(index + 2));
  return [first, ...(await Promise.all(others))].flatMap(({ items }) => items);
};

const canApplyFor = ({ applyStatus }: Piece): boolean => (applyStatus ?? APPLY_STATUS.none) === APPLY_STATUS.none;

/** If only some pieces are refunded, those come first that the team has done least for. */
const statesByRefundPriority: readonly number[] = [
  STATE.pending,
  STATE.unprocessed,
  STATE.unShelves,
  STATE.wrongGoods,
  STATE.noLongerAvailable,
  STATE.cancelPickup,
  STATE.outOfStock,
  STATE.inStock,
  STATE.received,
];
const refundPriority = ({ batchStatus }: Piece): number => {
  const index = statesByRefundPriority.indexOf(batchStatus);
  return index < 0 ? statesByRefundPriority.length : index;
};

export const refundable = (pieces: readonly Piece[]): Piece[] =>
  pieces
    .filter((piece) => canApplyFor(piece) && piece.goodsTypeAlias !== GOOD_TYPE_ALIAS.express)
    .toSorted((one, other) => refundPriority(one) - refundPriority(other));

export const returnable = (pieces: readonly Piece[]): Piece[] =>
  pieces.filter((piece) => canApplyFor(piece) && piece.goodsTypeAlias === GOOD_TYPE_ALIAS.good);

const inBrackets = (...words: (string | false)[]): string => {
  const text = words.filter(Boolean).join('，');
  return text && ` (${text})`;
};

/** What is wrong with a row whose first piece is missing: "缺货x2 (档口预计 2026-12-25 来货)；取消拿货x1". */
const shortageTip = (pieces: readonly Piece[]): string | undefined => {
  const first = pieces[0]?.batchStatus;
  if (first !== STATE.outOfStock && first !== STATE.cancelPickup) return undefined;
  const missing = pieces.filter(({ batchStatus }) => batchStatus === STATE.outOfStock);
  const failed = pieces.filter(({ batchStatus }) => batchStatus === STATE.cancelPickup);
  const { predictHasTime = 0, remark = '' } = missing[0] ?? {};
  const expected = predictHasTime > 0 && `档口预计 ${dateFormatter(predictHasTime)} 来货`;
  return [
    missing.length > 0 && `缺货x${missing.length}${inBrackets(expected, remark)}`,
    failed.length > 0 && `取消拿货x${failed.length}${inBrackets(failed[0]?.remark ?? '')}`,
  ]
    .filter(Boolean)
    .join('；');
};

const kinds: readonly string[] = [GOOD_TYPE_ALIAS.good, GOOD_TYPE_ALIAS.gift, GOOD_TYPE_ALIAS.wrapper];

/** Sorts by kind, unknown kinds first. */
export const byKind = <Row extends { goodsTypeAlias: string }>(rows: readonly Row[]): Row[] =>
  rows.toSorted((one, other) => kinds.indexOf(one.goodsTypeAlias) - kinds.indexOf(other.goodsTypeAlias));

/** One row for each colour and size, goods before gifts before boxes. */
export const groupPieces = (pieces: readonly Piece[]): ChoiceGroup[] => {
  const bySku = new Map<string, Piece[]>();
  for (const piece of pieces) bySku.set(piece.sku, [...(bySku.get(piece.sku) ?? []), piece]);
  const groups = [...bySku].flatMap(([sku, alike]) =>
    alike.slice(0, 1).map(({ goodsID, goodsTypeAlias, image, snapshotName, color, size, price, realPrice }) => ({
      sku,
      goodsID,
      goodsTypeAlias,
      image,
      snapshotName,
      color,
      size,
      price: realPrice || price,
      ids: alike.map(({ id }) => id),
      isTicked: false,
      count: alike.length,
      tip: shortageTip(alike),
    })),
  );
  return byKind(groups.toSorted((one, other) => one.goodsID - other.goodsID));
};

/** The ticked groups, with as many piece ids as were chosen. */
export const chosenGroups = (groups: readonly ChoiceGroup[]): AfterSaleGoodsGroup[] =>
  groups
    .filter(({ isTicked, count }) => isTicked && count > 0)
    .map(({ isTicked: _ticked, count, tip: _tip, ids, ...group }) => ({ ...group, ids: ids.slice(0, count) }));
