import { expect, it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { findGoods } from '@/sandbox/world/goods/goods';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import type { GoodsRow } from '@/framework/api/records/goods';
import type { GoodsSearchParams } from '@/framework/api/records/goodsSearch';
import { NewGoods } from './NewGoods';

const sandbox = startSandbox();
const GZ = 42;

class SortedGoods extends NewGoods<GoodsSearchParams> {
  protected override paramsOf = (params: GoodsSearchParams) => params;
}

const isFlagship = ({ gid }: GoodsRow): boolean => findGoods(sandbox.world, gid)?.stall.isFlagship ?? false;

it('leads with the flagship stalls in the usual order only, and repeats nothing', async () => {
  const goods = new SortedGoods(GZ, { sort: 'default' });
  await goods.refresh();
  expect(goods.view.rows.slice(0, 8).every(isFlagship)).toBe(true);
  for (let page = 0; page < 5; page += 1) await goods.loadMore();
  expect(new Set(goods.view.rows.map(({ gid }) => gid)).size).toBe(goods.view.rows.length);

  await goods.choose({ sort: 'price_asc' });
  const prices = goods.view.rows.map(({ item_price_pifa }) => Number(item_price_pifa));
  expect(prices).toEqual(prices.toSorted((one, other) => one - other));
});

it.each(['shown', 'still loading'])('brings goods up to date that are %s', async (when) => {
  const goods = new SortedGoods(GZ, { sort: 'default' });
  await goods.refresh();
  const [first] = goods.view.rows;
  if (when === 'still loading') void goods.refresh();
  Object.assign(findGoods(sandbox.world, first?.gid) ?? {}, { pricePifa: 7.7 });
  await goods.refreshGoods([first?.gid ?? 0]);
  expect(goods.view.rows[0]).toMatchObject({ gid_unique: first?.gid_unique, item_price_pifa: 7.7 });
});

it('does without the flagship stalls where they can’t be had', async () => {
  addFault(sandbox.world, { on: 'getGroupList', code: 90000 });
  const goods = new SortedGoods(GZ, { sort: 'default' });
  await goods.refresh();
  expect([goods.view.failure, goods.view.rows.length]).toEqual([undefined, 10]);
});
