import { beforeEach, describe, expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { cartOf, type CartEntry } from '@/sandbox/world/cart';
import { addFault } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import { Request } from '@/framework/session/Request';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { SITE_ALL } from '../market/SITE_ALL';
import { addToCart } from './addToCart';
import * as CartUtils from './CartUtils';

const { getCartCount } = apiMap.cart;
const counts = [
  { siteID: 42, count: 3 },
  { siteID: 43, count: 5 },
];

const sandbox = startSandbox();

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  Store.update(STATEKEYS.SITE_CART_SITE, { ...SITE_ALL, zdid: 42 });
  Store.update(STATEKEYS.ORDER_LIST, [1] as never);
  Store.update(STATEKEYS.ORDER_LIST_LENGTH, 9);
  Store.update(STATEKEYS.ORDER_LIST_CODE, 0);
  sandbox.answer(getCartCount, () => counts);
});

describe('the count', () => {
  it.each([
    [undefined, 3],
    [43, 5],
    [48, 0],
  ])('of the site %j is %d', async (site, count) => {
    await CartUtils.updateDaifaCartCount(site);
    expect(CartUtils.getDaifaCartCount()).toBe(count);
  });

  it('isn’t asked for a guest', async () => {
    await Request.iSession?.clearSession();
    await CartUtils.updateDaifaCartCount();
    expect(CartUtils.getDaifaCartCount()).toBe(9);
    expect(sandbox.countOf(getCartCount)).toBe(0);
  });

  it.each([
    ['an answer for a site that was left', 43, () => counts, 5],
    ['a failure for a site that was left', 43, refuse('系统繁忙'), 5],
    ['an answer from before the last change', 42, () => [{ siteID: 42, count: 2 }], 3],
  ])('drops %s', async (_kind, site, late, count) => {
    let answerFirst: () => void = () => undefined;
    sandbox.answer(getCartCount, async () => {
      await new Promise<void>((resolve) => (answerFirst = resolve));
      return late();
    });
    const first = CartUtils.updateDaifaCartCount(42);
    await vi.waitFor(() => expect(sandbox.countOf(getCartCount)).toBe(1));
    sandbox.answer(getCartCount, () => counts);
    await CartUtils.updateDaifaCartCount(site);
    answerFirst();
    await first;
    expect(CartUtils.getDaifaCartCount()).toBe(count);
  });

  it('stays, with the lines, when loading fails', async () => {
    sandbox.answer(getCartCount, refuse('系统繁忙'));
    await CartUtils.updateDaifaCartCount();
    expect([Store.get(STATEKEYS.ORDER_LIST), CartUtils.getDaifaCartCount()]).toEqual([[1], 9]);
  });
});

it('leaves the badge to a cart that is open', async () => {
  CartUtils.PageHistory.setRoute('cart');
  CartUtils.updateDaifaCartList();
  CartUtils.PageHistory.removeRoute('cart');
  CartUtils.updateDaifaCartList();
  await vi.waitFor(() => expect(CartUtils.getDaifaCartCount()).toBe(3));
  expect(sandbox.countOf(getCartCount)).toBe(1);
});

it('has no lines, and doesn’t know of any, as soon as another site is chosen', async () => {
  CartUtils.onCartSiteChanged({ ...SITE_ALL, zdid: 43 });
  expect([Store.get(STATEKEYS.ORDER_LIST), CartUtils.getDaifaCartCount()]).toEqual([[], 0]);
  expect(Store.get(STATEKEYS.ORDER_LIST_CODE)).toBeUndefined();
  await vi.waitFor(() => expect(CartUtils.getDaifaCartCount()).toBe(5));
});

it.each([
  ['heard', undefined],
  ['lost', { on: 'cart.put', isCutOff: true }],
  ['a gateway’s, which gave up too early', { on: 'cart.put', status: 504, isCutOff: true }],
  ['a gateway’s, which has lost the server', { on: 'cart.put', status: 502, isCutOff: true }],
])('adds to the pieces that are in the cart already, once where the answer is %s', async (_what, fault) => {
  const buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  const entry = cartOf(sandbox.world, buyer).find(({ goods }) => goods.stall.zdid === 42) as CartEntry;
  const { goods, color, size, count } = entry;
  if (fault) addFault(sandbox.world, fault);
  const adding = addToCart(42, [{ goodsID: goods.gid, color, size, count: 2 }]);
  if (fault) await expect(adding).rejects.toThrow('请先查看进货车');
  else await adding;
  expect(entry.count).toBe(count + 2);
});

it('names the cart of another city, which is the one that opens next', async () => {
  Store.update(STATEKEYS.SITE_LIST, [{ ...SITE_ALL, zdid: 43, zd_name: '杭州' }]);
  expect(await addToCart(42, [])).toBe('加入进货车成功');
  expect(await addToCart(43, [])).toBe('已加入杭州进货车');
  expect(Store.get(STATEKEYS.SITE_CART_SITE)?.zdid).toBe(43);
  await vi.waitFor(() => expect(CartUtils.getDaifaCartCount()).toBe(5));
});

it.each([
  ['with the request', false, /请先查看进货车/],
  ['before it', true, /请检查网络/],
])('says what to do where the network goes %s', async (_when, isOffline, words) => {
  Store.update(STATEKEYS.IS_NONE_NETWORK, isOffline);
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  addFault(sandbox.world, { on: 'cart.put', isCutOff: true });
  await expect(addToCart(42, [])).rejects.toThrow(words);
});

it('leads to the cart of another site, also before the sites are known', async () => {
  Store.update(STATEKEYS.SITE_LIST, []);
  await addToCart(43, []);
  await vi.waitFor(() =>
    expect([Store.get(STATEKEYS.SITE_CART_SITE)?.zdid, CartUtils.getDaifaCartCount()]).toEqual([43, 5]),
  );
});

describe('the way to the cart', () => {
  it.each([
    ['back to the tab', ['ROUTES_MAIN', 'ROUTES_ITEM_DETAIL'], 'cart', true],
    ['back to the screen', ['ROUTES_MAIN', 'ROUTES_CART', 'ROUTES_ITEM_DETAIL'], 'home', true],
    ['on from another tab', ['ROUTES_MAIN', 'ROUTES_ITEM_DETAIL'], 'home', false],
    ['on from a tab itself', ['ROUTES_MAIN'], 'cart', false],
  ] as const)('leads %s', async (_way, names, tab, isBack) => {
    Store.update(STATEKEYS.NAV_ACTIVATED, tab);
    vi.spyOn(Navigator, 'getNavigationState').mockReturnValue({ routes: names.map((name) => ({ name, key: name })) });
    const back = vi.spyOn(Navigator, 'back').mockReturnValue();
    const to = vi.spyOn(Navigator, 'to').mockReturnValue();
    await CartUtils.goToCartPage();
    expect([back.mock.calls.length, to.mock.calls]).toEqual(isBack ? [1, []] : [0, [['ROUTES_CART']]]);
  });
});

it('treats a failed request as no free fee', async () => {
  sandbox.answer(apiMap.temporary.isFreeFee, ({ siteID }) => ({ is_free: siteID === '42' }));
  expect(await CartUtils.getIsFreeFee(42)).toBe(true);
  sandbox.answer(apiMap.temporary.isFreeFee, refuse('系统繁忙'));
  expect(await CartUtils.getIsFreeFee(42)).toBe(false);
  expect(await CartUtils.getIsFreeFee()).toBe(false);
});
