import { expect, it } from 'vitest';
import { checkedLinesOf, entriesByDay, toRow, withoutReported, type StockRow } from './stockRows';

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

it('leaves of reported lines what wasn’t reported, and nothing chosen', () => {
  const [first] = [row(1, 0, 3, 2, 1)];
  const details = first.details.map((line, place) => ({ ...line, checked: place < 2, readyCount: 2 }));
  const [left] = withoutReported([{ ...first, details }]);
  expect(left?.details.map(({ id, count, checked }) => [id, count, checked])).toEqual([
    ['0', 1, false],
    ['2', 1, false],
  ]);
});

it('reports no line of which somebody has typed 0 pieces', () => {
  const lines = row(1, 0, 3, 2, 1).details.map((line, place) => ({ ...line, checked: place < 2, readyCount: place }));
  expect(checkedLinesOf([{ ...row(1, 0), details: lines }]).map(({ id }) => id)).toEqual(['1']);
});
