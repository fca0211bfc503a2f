import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { apiMap } from '../../framework/api/apiMap';
import { Navigator } from '../../framework/navigation/Navigator';
import { ROUTES } from '../../framework/navigation/routeNames';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { SITE_ALL } from '../market/SITE_ALL';
import { startPlatform } from '../startPlatform';
import * as CartUtils from './CartUtils';

const { getCartCount } = apiMap.cart;
const counts = [
  { siteID: 42, count: 3 },
  { siteID: 43, count: 5 },
];

let platform: Awaited<ReturnType<typeof startPlatform>>;

beforeEach(async () => {
  platform = await startPlatform({
    site: { cart: { zdid: 42 } },
    order: { list: [1], list_length: 9 },
    tab: {},
    user: {},
  });
  platform.answer(getCartCount, () => counts);
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

describe('the count', () => {
  it.each([
    [undefined, 3],
    ['43', 5],
    [48, 0],
  ])('of the site %j is %d', async (site, count) => {
    await CartUtils.updateDaifaCartCount(site);
    expect(CartUtils.getDaifaCartCount()).toBe(count);
  });

  it('isn’t asked for a guest', async () => {
    await platform.session.clearSession();
    await CartUtils.updateDaifaCartCount();
    expect(CartUtils.getDaifaCartCount()).toBe(9);
    expect(platform.countOf(getCartCount)).toBe(0);
  });

  it.each([
    ['an answer for a site that was left', 43, () => counts, 5],
    ['a failure for a site that was left', 43, () => Promise.reject('系统繁忙'), 5],
    ['an answer from before the last change', 42, () => [{ siteID: 42, count: 2 }], 3],
  ])('drops %s', async (_kind, site, late, count) => {
    let answerFirst: () => void = () => undefined;
    platform.answer(getCartCount, async () => {
      await new Promise<void>((resolve) => (answerFirst = resolve));
      return late();
    });
    const first = CartUtils.updateDaifaCartCount(42);
    await vi.waitFor(() => expect(platform.countOf(getCartCount)).toBe(1));
    platform.answer(getCartCount, () => counts);
    await CartUtils.updateDaifaCartCount(site);
    answerFirst();
    await first;
    expect(CartUtils.getDaifaCartCount()).toBe(count);
  });

  it('stays, with the lines, when a new one can’t be had', async () => {
    platform.answer(getCartCount, () => Promise.reject('系统繁忙'));
    await CartUtils.updateDaifaCartCount();
    expect([Store.get(STATEKEYS.ORDER_LIST), CartUtils.getDaifaCartCount()]).toEqual([[1], 9]);
  });
});

it('refreshes the cart in front, or the badge alone', async () => {
  const refreshes: string[] = [];
  CartUtils.pushUpdateFn(async () => refreshes.push('below'));
  CartUtils.pushUpdateFn(async () => refreshes.push('front'));
  await CartUtils.updateDaifaCartList();
  expect([refreshes, platform.countOf(getCartCount)]).toEqual([['front'], 0]);
  CartUtils.popUpdateFn();
  CartUtils.popUpdateFn();
  await CartUtils.updateDaifaCartList();
  await vi.waitFor(() => expect(CartUtils.getDaifaCartCount()).toBe(3));
});

it('shows an empty cart as soon as another site is chosen', async () => {
  const change = CartUtils.onCartSiteChanged({ ...SITE_ALL, zdid: 43 });
  expect([Store.get(STATEKEYS.ORDER_LIST), CartUtils.getDaifaCartCount()]).toEqual([[], 0]);
  await change;
  await vi.waitFor(() => expect(CartUtils.getDaifaCartCount()).toBe(5));
});

describe('the way to the cart', () => {
  const { ROUTES_MAIN, ROUTES_CART, ROUTES_ITEM_DETAIL } = ROUTES;

  it.each([
    ['back to the tab', [ROUTES_MAIN, ROUTES_ITEM_DETAIL], 'cart', true],
    ['back to the screen', [ROUTES_MAIN, ROUTES_CART, ROUTES_ITEM_DETAIL], 'home', true],
    ['on from another tab', [ROUTES_MAIN, ROUTES_ITEM_DETAIL], 'home', false],
    ['on from a tab itself', [ROUTES_MAIN], 'cart', false],
  ] as const)('leads %s', async (_way, names, tab, isBack) => {
    Store.update(STATEKEYS.NAV_ACTIVATED, tab);
    vi.spyOn(Navigator, 'getNavigationState').mockReturnValue({ routes: names.map((name) => ({ name, key: name })) });
    const back = vi.spyOn(Navigator, 'back').mockReturnValue();
    const to = vi.spyOn(Navigator, 'to').mockReturnValue();
    await CartUtils.goToCartPage();
    expect([back.mock.calls.length, to.mock.calls]).toEqual(isBack ? [1, []] : [0, [[ROUTES_CART]]]);
  });
});

it('takes a failed question for no free fee', async () => {
  platform.answer(apiMap.temporary.isFreeFee, ({ siteID }) => ({ is_free: siteID === '42' }));
  expect(await CartUtils.getIsFreeFee('42')).toBe(true);
  platform.answer(apiMap.temporary.isFreeFee, () => Promise.reject('系统繁忙'));
  expect(await CartUtils.getIsFreeFee(42)).toBe(false);
  expect(await CartUtils.getIsFreeFee()).toBe(false);
});
