import { expect, it } from 'vitest';
import type { ItemSku } from '@/framework/api/records/goods';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { canAddToCart, findSaleObstacle } from './findSaleObstacle';

const stall = (service_num: string) => ({ shopInfo: { service_num } }) as Partial<LoadedGoods>;
const stock = (total_num: number, items: unknown[] = [{}]) => ({ total_num, items }) as ItemSku;

it.each([
  ['已下架', stall('3,11'), stock(0), true],
  ['档口休业中', stall('3,11'), stock(0), false],
  ['全部规格暂时缺货', stall('1,3'), stock(0), false],
  // Goods without lines are sold as one size in one colour.
  [undefined, stall('1,3'), stock(0, []), false],
  [undefined, stall(''), stock(5), false],
  [undefined, {}, undefined, false],
])('says "%s"', (words, goods, sku, isInvailed) => {
  expect(findSaleObstacle(goods, sku, isInvailed)).toBe(words);
});

it('offers the cart until it is known that no dropship team works now', () => {
  const served: Partial<LoadedGoods> = { is_exist_team: true, shop_status: 1, out_of_service: false };
  expect(canAddToCart({ is_pre_sale: 0 })).toBe(true);
  expect(canAddToCart(served)).toBe(true);
  expect(canAddToCart({ ...served, out_of_service: true })).toBe(false);
  expect(canAddToCart({ ...served, is_exist_team: false })).toBe(false);
});
