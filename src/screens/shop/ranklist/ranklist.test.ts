import { describe, expect, it, vi } from 'vitest';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { apiMap } from '../../../framework/api/apiMap';
import type { ShopRankTask } from '../../../framework/api/records/shopRank';
import { fetchBoards, placeOfRanking, type Board } from './fetchBoards';
import { RankPages } from './RankPages';
import { introOf, placesOf } from './rankRows';

const sandbox = startSandbox();
const task = (condition = '', startTime = '', endTime = ''): ShopRankTask => ({
  id: 1,
  title: '',
  startTime,
  endTime,
  condition,
});

it.each([
  ['{"limit":100}', 42, 100],
  ['{}', 42, 2000],
  ['{"lim', 55, 50],
])('%s on site %i: %i places', (condition, zdid, places) => {
  expect(placesOf({ condition }, zdid)).toBe(places);
});

it.each([
  [task('{}', '2026-11-23 00:00:00', '2026-12-22 00:00:00'), '于 11/23 - 12/22 '],
  [task('{"dateRange":30}'), ' 近30天 '],
  [undefined, ' 近60天 '],
])('tells which days count', (ranking, period) => {
  expect(introOf(ranking)).toContain(`排名由档口${period}的代发销售额`);
});

describe('the boards of a site', () => {
  const openBoards = async (wanted = {}): Promise<Board[]> => fetchBoards(42, wanted);

  it('open at the ranking that is asked for, also by its category', async () => {
    const boards = await openBoards();
    expect(boards.map(({ type }) => type)).toEqual(['total', 'new', 'category']);
    const wanted = boards[2]?.tasks[3];
    const { cateID } = JSON.parse(wanted?.condition ?? '') as { cateID: number };
    for (const search of [{ rankID: String(wanted?.id) }, { cate_id: cateID }]) {
      const found = await openBoards(search);
      expect([placeOfRanking(found, search), found[2]?.task.id]).toEqual([2, wanted?.id]);
    }
    expect(placeOfRanking(boards, { rankID: 7 })).toBe(0);
  });

  it('are read to the last place, unless they are counted anew meanwhile', async () => {
    const [total] = await openBoards();
    const recount = vi.fn();
    const stalls = new RankPages(total?.task ?? task(), 42, () => undefined, recount);
    await stalls.refresh();
    while (!stalls.view.isAllLoaded) await stalls.loadMore();
    expect(stalls.view.rows.map(({ ranking }) => ranking)).toEqual(Array.from({ length: 60 }, (_, index) => index + 1));

    await stalls.refresh();
    const page = { items: [], page: 2, pageSize: 20, pageCount: 3, total: 60 };
    sandbox.answer(apiMap.shoprank.getShopList, () => ({ ...page, completed: 2 }));
    await stalls.loadMore();
    expect([recount.mock.calls.length, stalls.view.rows.length]).toEqual([1, 20]);
  });
});
