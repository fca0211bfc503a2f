import { beforeEach, expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import type { ShopManagedGoods } from '@/framework/api/records/goodsSearch';
import { GOODS_STATUS } from './goodsFilters';
import { ManagedGoodsPages } from './ManagedGoodsPages';

const sandbox = startSandbox();
beforeEach(() => signInAs(sandbox, 'owner'));

/** As it can come for a goods that was never put forward. */
const goodsOf = (gid: number): ShopManagedGoods => ({ gid, item_status: 1, item_extend: null }) as never;

it('goes on after a short page as long as more goods are counted, and takes goods without marks', async () => {
  const pages = [[1, 2], [3], []];
  sandbox.answer(apiMap.item.getEsShopGoodsList, ({ page = 1 }) => {
    const gids = pages[Number(page) - 1] ?? [];
    return { items: gids.map(goodsOf), page: Number(page), pageSize: 15, pageCount: 3, total: 40 };
  });
  const goods = new ManagedGoodsPages(42023, GOODS_STATUS.onSale);
  await goods.refresh();
  await goods.loadMore();
  expect([goods.view.rows.map(({ gid }) => gid), goods.view.isAllLoaded]).toEqual([[1, 2, 3], false]);
  await goods.loadMore();
  expect([goods.view.isAllLoaded, goods.view.rows[0]?.item_extend]).toEqual([true, { recommend: 0, showcase: 0 }]);
});

it('says so when a goods can’t be brought up to date', async () => {
  const goods = new ManagedGoodsPages(42023, GOODS_STATUS.onSale);
  await goods.refresh();
  const [first] = goods.view.rows;
  sandbox.answer(apiMap.item.getEsShopGoodsList, () => ({ items: [], page: 1, pageSize: 20, pageCount: 0, total: 0 }));
  await expect(goods.refreshGoods([first?.gid ?? 0])).rejects.toBeDefined();
  expect(goods.view.rows[0]).toEqual(first);
});

it.each([
  ['off sale', GOODS_STATUS.onSale, GOODS_STATUS.offSale],
  ['on sale again', GOODS_STATUS.offSale, GOODS_STATUS.onSale],
])('puts goods %s', async (_what, before, after) => {
  const sent: unknown[] = [];
  sandbox.answer(apiMap.item.updateItemStatusV2, ({ list }) => {
    sent.push(...list);
    return {};
  });
  await new ManagedGoodsPages(42023, before).toggleOnSale(7);
  expect(sent).toEqual([{ gid: 7, item_status: after }]);
});

it('shows the rest of the missing goods when those before them are in stock again', async () => {
  const stock = new Map(Array.from({ length: 32 }, (_, gid) => [gid, 1 as 0 | 1]));
  sandbox.answer(apiMap.item.getEsShopGoodsList, ({ page = 1, pageSize = 15, stockStatus, gids }) => {
    const rows = [...stock].flatMap(([gid, stock_status]) =>
      (gids ? gids.map(Number).includes(gid) : stock_status === Number(stockStatus))
        ? [{ ...goodsOf(gid), stock_status }]
        : [],
    );
    const items = rows.slice((Number(page) - 1) * pageSize, Number(page) * pageSize);
    return { items, page: Number(page), pageSize, pageCount: 0, total: rows.length };
  });
  const goods = new ManagedGoodsPages(42023, GOODS_STATUS.onSale);
  await goods.choose({ keyword: '', filter: { stockState: 1, recommendedState: 0 } });
  for (const gid of [0, 1, 2, 3, 4]) stock.set(gid, 0);
  await goods.refreshGoods([0, 1, 2, 3, 4]);
  while (!goods.view.isAllLoaded) await goods.loadMore();
  expect(goods.view.rows).toHaveLength(32);
});
