import { ApiClient } from '../../../framework/api/ApiClient';
import type { StockQuery } from '../../../framework/api/records/stock';
import { chosenOf, type StockRow } from './stockRows';

const PAGE_SIZE = 50;

/** Pieces of each colour and size that stand under a tab now. */
const countsNow = async (asked: Pick<StockQuery, 'shopID' | 'status' | 'itemNo'>): Promise<Map<string, number>> => {
  const counts = new Map<string, number>();
  for (let page = 1, held = 0, isLast = false; !isLast; page += 1) {
    const { items, total } = (await ApiClient.seller.getStockList({ ...asked, page, pageSize: PAGE_SIZE })).data;
    for (const { id, count } of items.flatMap(({ details }) => details)) counts.set(id, count);
    held += items.length;
    // What a shorter page leaves out would pass for reported.
    isLast = items.length === 0 || held >= (total || Infinity);
  }
  return counts;
};

/**
 * Whether the chosen pieces were reported when no answer has told it. A second report of "two of three" would take the
 * third as well, so whatever else has changed counts as "changed", never as "untouched".
 */
export const whatBecameOf = async (
  { shopID, status }: Pick<StockQuery, 'shopID' | 'status'>,
  rows: readonly StockRow[],
): Promise<'done' | 'untouched' | 'changed'> => {
  const chosen = rows.filter((row) => chosenOf([row]).length > 0);
  const lines = chosenOf(chosen);
  const [only, ...others] = chosen;
  const now = await countsNow({ shopID, status, itemNo: others.length === 0 ? only?.itemNo : undefined });
  const isNow = (countOf: (line: (typeof lines)[number]) => number): boolean =>
    lines.every((line) => (now.get(line.id) ?? 0) === countOf(line));
  if (isNow(({ count }) => count)) return 'untouched';
  return isNow(({ count, readyCount }) => count - readyCount) ? 'done' : 'changed';
};
