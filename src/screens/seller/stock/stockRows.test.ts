import { expect, it } from 'vitest';
import {
  checkedLinesOf,
  correctedRows,
  entriesByDay,
  rowKey,
  toRow,
  withChecked,
  withoutReported,
  type StockRow,
} from './stockRows';

const row = (goodsID: number, takeTimeInt: number, ...counts: number[]): StockRow =>
  toRow({
    id: `${goodsID}`,
    goodsID,
    goodsName: '大衣',
    itemNo: '8816',
    img: '',
    takeTimeInt,
    details: counts.map((count, id) => ({ id: `${id}`, color: '黑色', size: 'M', count, preparedCount: 0 })),
  });

it('puts a day and its pieces above what was taken then, and what has no day last', () => {
  const rows = [row(1, 20261224, 2, 3), row(2, 0, 4), row(3, 20261224, 1), row(1, 20261223, 5)];
  const shown = entriesByDay(rows).map((entry) =>
    entry.kind === 'day' ? `${entry.name} ${entry.pieces}` : entry.row.goodsID,
  );
  expect(shown).toEqual(['2026-12-24 6', 1, 3, '2026-12-23 5', 1, '其他 0', 2]);
});

it('leaves of reported lines what wasn’t reported, and what the platform has counted anew', () => {
  const [first, second] = [row(1, 0, 3, 2, 1), row(2, 0, 3)];
  const reported = first.details.map((line) => ({ ...line, checked: true, readyCount: 2 })).slice(0, 2);
  const left = (...rows: StockRow[]) =>
    withoutReported(rows, new Map([[rowKey(first), reported]])).map(({ details }) => details.map(({ count }) => count));
  expect(left(first, second)).toEqual([[1, 1], [3]]);
  expect(left(row(1, 0, 1, 2))).toEqual([[1]]);
});

it('corrects rows where they stand, and puts new ones where the platform has them', () => {
  const tick = (one: StockRow): StockRow => withChecked(one, true);
  const shown = [row(1, 0, 3), row(2, 0, 3, 1), row(3, 0, 2), row(4, 0, 2)].map(tick);
  const now = [row(7, 0, 1), row(3, 0, 2), row(8, 0, 1), row(2, 0, 4, 1), row(4, 0, 2), row(9, 0, 1)];
  const rows = correctedRows(shown, now);
  expect(rows.map(({ goodsID, details }) => [goodsID, ...details.map(({ checked }) => checked)])).toEqual([
    [7, false],
    [2, false, true],
    [3, true],
    [8, false],
    [4, true],
    [9, false],
  ]);
  // It isn't drawn again.
  expect(rows[2]).toBe(shown[2]);
});

it('has all that is left of a line ready for the next report, however few of its pieces the last one had', () => {
  const shown = row(1, 0, 5);
  const chosen = { ...shown, details: shown.details.map((line) => ({ ...line, checked: true, readyCount: 2 })) };
  expect(withoutReported([chosen], new Map([[rowKey(shown), chosen.details]]))).toEqual([row(1, 0, 3)]);
});

it('reports no line of which somebody has typed 0 pieces', () => {
  const lines = row(1, 0, 3, 2, 1).details.map((line, place) => ({ ...line, checked: place < 2, readyCount: place }));
  expect(checkedLinesOf([{ ...row(1, 0), details: lines }]).map(({ id }) => id)).toEqual(['1']);
});
