import { expect, it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import type { ShopRankEntry, ShopRankTask } from '@/framework/api/records/shopRank';
import { fetchRankings, findBoard, introOf, ranksCategory } from './rankings';
import { formatShopRankItem, HAS_UPDATE, RankPages } from './RankPages';

const sandbox = startSandbox();

const task = (record: Partial<ShopRankTask> = {}): ShopRankTask => ({
  id: 1,
  title: '连衣裙',
  startTime: '',
  endTime: '',
  condition: '',
  ...record,
});

it('leaves out the boards that a site lacks or that can’t be had, and says which it was', async () => {
  const keys = async (zdid: number) => (await fetchRankings(zdid)).boards.map(({ key }) => key);
  expect(await keys(42)).toEqual(['排行总榜', '档口新榜', '类目榜']);
  sandbox.answer(apiMap.shoprank.getTaskList, ({ rankType }) => ({ items: rankType ? [] : [task()] }));
  expect(await fetchRankings(48)).toMatchObject({ boards: [{ key: '排行总榜' }], failure: undefined });
  addFault(sandbox.world, { on: 'task.list', code: 500, msg: '稍后再试' });
  expect(await fetchRankings(52)).toMatchObject({ boards: [], failure: { msg: '稍后再试' } });
});

it('finds the board that a link means', async () => {
  const { boards } = await fetchRankings(42);
  const [overall, young, categories] = boards.map(({ tasks }) => tasks.at(-1)?.id);
  expect([overall, young, categories, '', undefined].map((id) => findBoard(boards, id))).toEqual([
    undefined,
    '档口新榜',
    '类目榜',
    undefined,
    undefined,
  ]);
});

it('knows a category by its id, not by the figures beside it', () => {
  const dresses = task({ condition: '{"limit":60,"dateRange":30,"cateID":50010850}' });
  expect([50010850, '50010850', 30, 60, 5001].map((id) => ranksCategory(dresses, id))).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});

it.each([
  [{ startTime: '2026-11-23 00:00:00', endTime: '2026-12-22' }, '于 11/23 - 12/22 的'],
  [{ startTime: '2026-11-23', endTime: '', condition: '{"dateRange":15}' }, ' 近15天 的'],
  [{ condition: 'broken' }, ' 近60天 的'],
])('says over which time stalls are compared: %o', (record, period) => {
  expect(introOf(task(record))).toContain(`排名由档口${period}代发`);
});

/** A ranking of so many places. */
const rank = (places: number, completed = () => 1) =>
  sandbox.answer(apiMap.shoprank.getShopList, (asked) => {
    const [page, pageSize] = [Number(asked.page), Number(asked.pageSize)];
    const first = (page - 1) * pageSize;
    const items = Array.from({ length: Math.min(pageSize, places - first) }, (_, index) => ({
      shopID: first + index + 1,
      sort: first + index + 1,
      items: [],
      totalScore: 87.5,
      shopInfo: {},
    })) as unknown as ShopRankEntry[];
    return { items, page, pageSize, total: places, pageCount: Math.ceil(places / pageSize), completed: completed() };
  });

it.each([
  [55, undefined, 50],
  [52, undefined, 300],
  [42, 30, 30],
  [42, 1000, 310],
])('shows as many places on site %i with the limit %s as there are: %i', async (zdid, limit, count) => {
  rank(310);
  const stalls = new RankPages(zdid, task({ condition: JSON.stringify({ limit }) }));
  await stalls.refresh();
  while (!stalls.view.isAllLoaded) await stalls.loadMore();
  expect(stalls.view.rows).toHaveLength(count);
  expect(stalls.view.rows[0]).toMatchObject({ ranking: 1, totalScore: 88 });
});

it('leaves out a stall that has a place and no record any more', async () => {
  const items = [{ shopInfo: null }, { shopInfo: {} }].map((entry, place) => ({ ...entry, shopID: place, items: [] }));
  sandbox.answer(apiMap.shoprank.getShopList, () => ({ items, pageCount: 1 }) as never);
  const stalls = new RankPages(42, task());
  await stalls.refresh();
  expect(stalls.view.rows.map(({ shopID }) => shopID)).toEqual([1]);
});

it('puts no places of two counts together', async () => {
  let count = 1;
  rank(60, () => count);
  const stalls = new RankPages(42, task());
  await stalls.refresh();
  count = 2;
  expect(await stalls.loadMore()).toMatchObject({ name: HAS_UPDATE });
  expect(stalls.view.rows).toHaveLength(20);
  await stalls.refresh();
  await stalls.loadMore();
  expect(stalls.view.rows).toHaveLength(40);
});

it('shows a figure for a stall without a score', () => {
  expect(formatShopRankItem({ items: [], shopInfo: {} } as unknown as ShopRankEntry).totalScore).toBe(0);
});
