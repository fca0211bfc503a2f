/*
 * Tests the cart's answers through the app's own API client against one sandbox that all tests
 * share. Each test first signs in as the person whose cart it needs, and the helpers then act for
 * that person on site 42 unless told otherwise.
 */
import { expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import type { CartGoods } from '@/framework/api/records/cart';
import { signInAs } from '../../tests/sandbox/signInAs';
import { startSandbox } from '../../tests/sandbox/startSandbox';
import { findGoods } from '../world/goods/goods';
import { skuLines } from '../world/goods/skuLines';

const sandbox = startSandbox();

/** The first colours and sizes of a goods, so many pieces of each. */
const items = (goodsID: number, ...counts: number[]): CartGoods[] => {
  // For an unknown goods, or more counts than the goods has lines, colour and size become empty
  // strings instead of failing here.
  const goods = findGoods(sandbox.world, goodsID);
  const lines = goods ? skuLines(sandbox.world, goods) : [];
  return counts.map((count, index) => ({
    goodsID,
    color: lines[index]?.color ?? '',
    size: lines[index]?.size ?? '',
    count,
  }));
};

const put = (goodsInfos: CartGoods[], appendType?: 'append') =>
  ApiClient.cart.putCartItem({ siteID: 42, goodsInfos, appendType });

const lines = async (siteID = 42) =>
  (await ApiClient.cart.getCartList({ siteID })).data.items.flatMap(({ cartInfos }) => cartInfos);

/**
 * Only the piece counts, in the order in which the cart lists its lines.
 */
const counts = async () => (await lines()).map(({ count }) => count);

it('sets the pieces of a line, adds to them, and joins lines that become equal', async () => {
  signInAs(sandbox, 'empty-account');
  await put(items(4200112, 2, 5));
  // The line put in last is listed first, so 2 and 5 come back as 5 and 2.
  expect(await counts()).toEqual([5, 2]);
  await put(items(4200112, 3), 'append');
  // Appending 3 to the 2 pieces of the first line gives 5. The next put has no appendType, so its
  // 1 replaces that 5.
  expect(await counts()).toEqual([5, 5]);
  await put(items(4200112, 1));
  expect(await counts()).toEqual([5, 1]);

  const [second, first] = await lines();
  if (!first || !second) throw new Error('Lines are missing');
  const { id, goodsID, siteID } = second;
  // The second line takes the colour and size of the first, so the two become one: 4 + 1 = 5
  // pieces under the first line's id.
  await ApiClient.cart.updateCartItem({ id, goodsID, siteID, color: first.color, size: first.size, count: 4 });
  expect(await lines()).toMatchObject([{ id: first.id, count: 5 }]);
  await ApiClient.cart.deleteCartItems({ ids: [first.id, id] });
  expect(await lines()).toEqual([]);
});

it('changes nothing when a part of what is put in can’t be had', async () => {
  signInAs(sandbox, 'empty-account');
  for (const wrong of [{ color: '没有' }, { count: 0 }, { goodsID: 999 }]) {
    // The good entry stands before the wrong one, so an answer that stored entries while still
    // checking them would leave a line behind and fail the last expectation.
    const [one, other] = items(4200112, 1, 1);
    if (one && other) await expect(put([one, { ...other, ...wrong }])).rejects.toMatchObject({ code: 90000 });
  }
  expect(await lines()).toEqual([]);
});

it('keeps a cart for each person and site, whose count is the number of its lines', async () => {
  signInAs(sandbox, 'buyer-full');
  const { data } = await ApiClient.cart.getCartCount();
  expect(data.length).toBeGreaterThan(2);
  for (const { siteID, count } of data) expect(await lines(siteID)).toHaveLength(count);
  signInAs(sandbox, 'buyer-long');
  expect(await lines()).toHaveLength(120);
});
