import { expect, it } from 'vitest';
import type { CartInfo, CartShop } from '@/framework/api/records/cart';
import { getPageData } from './getPageData';
import { processInvalidCartInfos, splitValidAndInvalid } from './validity';

const stall = (given: Partial<CartShop>, ...lines: Partial<CartInfo>[]) =>
  ({
    isExists: true,
    isOutOfService: false,
    serviceNum: ['6'],
    ...given,
    cartInfos: lines.map((line, id) => ({ id, status: 1, tags: '', isOutOfStock: false, ...line })),
  }) as CartShop;

it.each<[string, Partial<CartShop>, Partial<CartInfo>, string | undefined]>([
  ['valid', {}, { tags: '1,10,41' }, undefined],
  ['off the shelf', {}, { status: 0, isOutOfStock: true }, 'offShelf'],
  ['without a state', {}, { status: undefined }, 'offShelf'],
  ['out of stock before pre-sale', {}, { isOutOfStock: true, tags: '4' }, 'outOfStock'],
  ['pre-sale', {}, { tags: '7,4' }, 'preSale'],
  ['of a stall without service', { isOutOfService: true }, { isOutOfStock: true }, 'outOfService'],
  ['of a stall that is gone', { isExists: false }, {}, 'outOfService'],
  ['off the shelf of a stall that is gone', { isExists: false }, { status: 0 }, 'offShelf'],
])('sorts a line that is %s', (_what, shop, line, type) => {
  const { validShops, invalidShops } = splitValidAndInvalid([stall(shop, line)]);
  expect([validShops.length, processInvalidCartInfos(invalidShops).map((invalid) => invalid.type)]).toEqual(
    type ? [0, [type]] : [1, []],
  );
});

it('lists a stall as valid and as invalid, each with its own lines', () => {
  const { validShops, invalidShops } = splitValidAndInvalid([stall({}, {}, { isOutOfStock: true }, {})]);
  const ids = [validShops, invalidShops].map((shops) => shops.map(({ cartInfos }) => cartInfos.map(({ id }) => id)));
  expect(ids).toEqual([[[0, 2]], [[1]]]);
  expect(validShops[0]?.cartInfos[0]?.serviceNum).toEqual(['6']);
});

const ofSize = (length: number) => stall({}, ...Array.from({ length }, () => ({})));

it.each([
  [[4, 0, 8], 1, [4, 6], false],
  [[4, 0, 8], 2, [4, 8], true],
  [[10], 1, [10], true],
  [[10, 1], 1, [10], false],
  [[12, 9, 4], 1, [10], false],
  [[12, 9, 4], 2, [12, 8], false],
  [[12, 9, 4], 3, [12, 9, 4], true],
  [[], 1, [], true],
])('of stalls with %j lines page %d shows %j', (sizes, page, shown, allLoad) => {
  const data = getPageData(sizes.map(ofSize), page, 10);
  expect([data.shops.map(({ cartInfos }) => cartInfos.length), data.allLoad]).toEqual([shown, allLoad]);
});
