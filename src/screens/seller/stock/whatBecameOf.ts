import { ApiClient } from '../../../framework/api/ApiClient';
import type { StockQuery, StockStatus } from '../../../framework/api/records/stock';
import { chosenOf, type StockLine, type StockRow } from './stockRows';
import { STOCK_STATUS, type StockAction } from './stockStatus';

/** What was sent to be reported. */
export interface StockReport {
  shopID: number;
  /** Where the pieces stood. */
  status: StockStatus;
  action: StockAction;
  /** The chosen rows as they were before. */
  rows: readonly StockRow[];
}

const PAGE_SIZE = 50;

interface Pieces {
  id: string;
  /** Goods, colour and size: what a line is called by depends on where it stands. */
  sku: string;
  count: number;
}

const skuOf = (goodsID: number, { color, size }: { color: string; size: string }): string =>
  [goodsID, color, size].join('#');

/** All that stands under a tab now. */
const piecesUnder = async (asked: Pick<StockQuery, 'shopID' | 'status' | 'itemNo'>): Promise<Pieces[]> => {
  const pieces: Pieces[] = [];
  for (let page = 1, held = 0, isLast = false; !isLast; page += 1) {
    const { items, total } = (await ApiClient.seller.getStockList({ ...asked, page, pageSize: PAGE_SIZE })).data;
    for (const { goodsID, details } of items)
      pieces.push(...details.map((line) => ({ id: line.id, sku: skuOf(goodsID, line), count: line.count })));
    held += items.length;
    // What a shorter page leaves out would pass for reported.
    isLast = items.length === 0 || held >= (total || Infinity);
  }
  return pieces;
};

const sumOf = (pieces: readonly Pieces[]): number => pieces.reduce((sum, { count }) => sum + count, 0);

/**
 * Whether the chosen pieces were reported when no answer has told it; nothing where all is as before. A second report of
 * "two of three" would take the third as well, so whatever else has changed counts as "changed". Pieces that a customer
 * took back or a colleague reported in another way are gone, too, but nobody has to prepare them.
 */
export const whatBecameOf = async ({
  shopID,
  status,
  action,
  rows,
}: StockReport): Promise<'done' | 'changed' | undefined> => {
  const [only, ...others] = rows;
  const asked = { shopID, itemNo: others.length === 0 ? only?.itemNo : undefined };
  const lines = rows.flatMap((row) => chosenOf([row]).map((line) => ({ ...line, sku: skuOf(row.goodsID, line) })));
  const here = await piecesUnder({ ...asked, status });
  const isLeft = (countOf: (line: StockLine) => number): boolean =>
    lines.every((line) => sumOf(here.filter(({ id }) => id === line.id)) === countOf(line));
  if (isLeft(({ count }) => count)) return undefined;
  if (!isLeft(({ count, readyCount }) => count - readyCount)) return 'changed';
  // What is sold no more stands nowhere.
  if (action === STOCK_STATUS.delist) return 'done';
  const there = await piecesUnder({ ...asked, status: action });
  const hasArrived = ({ sku, readyCount }: (typeof lines)[number]): boolean =>
    sumOf(there.filter((pieces) => pieces.sku === sku)) >= readyCount;
  return lines.every(hasArrived) ? 'done' : 'changed';
};
