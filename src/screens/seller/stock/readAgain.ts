import type { FirstRows } from '../../../parts/list/ShrinkingPages';
import { rowKey, type StockRow } from './stockRows';

/** Rows to a request. */
export const LARGE_PAGE = 50;

/** The first rows of a list as it is now, as many as are shown, and the shown ones that have only moved down. */
export const readAgain = async (
  shown: readonly StockRow[],
  readPage: (page: number) => Promise<FirstRows<StockRow>>,
): Promise<FirstRows<StockRow>> => {
  const missing = new Map(shown.map((row) => [rowKey(row), row]));
  const isMissing = (row: StockRow): boolean => missing.delete(rowKey(row));
  const pages = await Promise.all(
    Array.from({ length: Math.ceil(shown.length / LARGE_PAGE) }, (_, index) => readPage(index + 1)),
  );
  const rows = pages.flatMap((page) => page.rows);
  rows.forEach(isMissing);
  const count = pages.reduce((sum, page) => sum + page.count, 0);
  const { isLast = true, total } = pages.at(-1) ?? {};
  // Goods may be sorted by their latest order: what is missing has gone only if it stands nowhere.
  for (let isEnd = isLast; !isEnd && missing.size > 0;) {
    const page = await readPage(pages.length + 1);
    pages.push(page);
    rows.push(...page.rows.filter(isMissing));
    isEnd = page.isLast;
  }
  // A report in between may have moved them to a page that had been read.
  if (pages.some((page) => page.total !== total)) rows.push(...missing.values());
  return { rows, isLast, total, count };
};
