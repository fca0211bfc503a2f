import { expect, it, test } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import type { Page } from '@/framework/api/records/paging';
import { startSandbox as openSandbox } from '../../tests/sandbox/startSandbox';
import { findGoods } from '../world/goods/goods';
import { setOnSale } from '../world/goods/goodsChanges';

const sandbox = openSandbox();

type Ask = (page: number, pageSize: number) => Promise<Page<number>>;

const ids = <Row>({ items, ...page }: Page<Row>, idOf: (row: Row) => number): Page<number> => ({
  ...page,
  items: items.map(idOf),
});

const lists: [string, Ask][] = [
  [
    'goods',
    async (page, pageSize) => {
      const { data } = await ApiClient.item.getEsItemList({ siteId: 43, sort: 'price_desc', page, pageSize });
      return ids(data, ({ gid }) => gid);
    },
  ],
  [
    'stalls in random order',
    async (page, pageSize) => {
      const { data } = await ApiClient.market.searchShop({ zdid: 52, page, pageSize, isRandom: true });
      return ids(data, ({ shop_id }) => shop_id);
    },
  ],
  [
    'places of a ranking',
    async (page, pageSize) => {
      const { data } = await ApiClient.shoprank.getShopList({ taskID: 4201, page, pageSize });
      return ids(data, ({ shopID }) => shopID);
    },
  ],
];

test.each(lists)('%s come page by page without gaps or repeats', async (_what, ask) => {
  const first = await ask(1, 17);
  const pages = [first];
  while (pages.length < first.pageCount) pages.push(await ask(pages.length + 1, 17));
  const all = pages.flatMap(({ items }) => items);
  expect(new Set(all).size).toBe(first.total);
  expect(all).toHaveLength(first.total);
  expect(await ask(first.pageCount + 1, 17)).toMatchObject({
    items: [],
    page: first.pageCount + 1,
    total: first.total,
  });
});

it('goes on in a waterfall although goods have left the shelf meanwhile', async () => {
  const search = { siteId: 43, pageSize: 30 };
  const seen: number[] = [];
  let after = {};
  for (;;) {
    const { popularity, regular } = (await ApiClient.item.getWaterfallFlowList({ ...after, search })).data;
    const rows = [...popularity.items, ...regular.items];
    if (rows.length === 0) break;
    seen.push(...rows.map(({ gid }) => gid));
    after = { popularitySearchAfter: popularity.lastID, regularSearchAfter: regular.lastID };
    // The very goods after which the next page begins.
    for (const lastID of [popularity.lastID, regular.lastID]) {
      const goods = findGoods(sandbox.world, lastID);
      if (goods) setOnSale(sandbox.world, goods, false);
    }
  }
  const { total } = (await ApiClient.item.getEsItemList({ siteId: 43, itemStatus: [1, -1] })).data;
  const neverOnSale = (await ApiClient.item.getEsItemList({ siteId: 43, itemStatus: [-1], pageSize: 999 })).data.items;
  expect(new Set(seen).size).toBe(seen.length);
  expect(seen).toHaveLength(total - neverOnSale.filter(({ gid }) => !seen.includes(gid)).length);
});

it('keeps the order of advertised goods as long as their seed goes back', async () => {
  const query = { siteId: 42, keyword: '连衣裙', pageSize: 10 };
  const first = (await ApiClient.promote.getTrainAdsForSks({ ...query, page: 1 })).data;
  const next = { ...query, page: 2, randomSeed: first.randomSeed };
  const [second, again] = [
    await ApiClient.promote.getTrainAdsForSks(next),
    await ApiClient.promote.getTrainAdsForSks(next),
  ];
  expect(second.data).toEqual(again.data);
  expect(second.data.items.map(({ gid }) => gid)).not.toEqual(expect.arrayContaining([first.items[0]?.gid]));
});
