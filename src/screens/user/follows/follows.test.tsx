import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { allFactories } from '@/sandbox/world/factories/factories';
import { findGoods } from '@/sandbox/world/goods/goods';
import { goodsFilters } from '@/filters/slideout/goodsFilters';
import { Root } from '@/components/overlay/Root';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { toggleCollect } from '@/parts/factory/factoryFollows';
import { updateFollowGoodsSubject } from '@/utils/follow/followEvents';
import { setGoodsFollowed } from '@/utils/follow/setGoodsFollowed';
import { updateSites } from '@/utils/market/updateSites';
import { cleanInvalidGoods } from './goods/cleanInvalidGoods';
import { loadFollowedCategories } from './goods/followedCategories';
import { FollowedGoods } from './goods/FollowedGoods';
import { FollowFactoryList } from './FollowFactoryList';
import { FollowedStalls } from './stalls/FollowedStalls';
import { FollowShopList } from './stalls/FollowShopList';

const sandbox = startSandbox();
const failures = watchFailures();
mockLayoutSize();

beforeEach(() => void signInAs(sandbox, 'buyer-full'));

const followed = () => ApiClient.user.getMyFavouriteGoodsIds();

it('shows every followed goods once, also when some are unfollowed and others followed meanwhile', async () => {
  const goods = new FollowedGoods({ filters: {} });
  goods.listen();
  await goods.refresh();
  const { rows, total = 0 } = goods.view;
  const [first, second] = rows;
  await setGoodsFollowed(false, first?.gid ?? 0);
  await setGoodsFollowed(false, second?.gid ?? 0);
  expect(goods.view.total).toBe(total - 2);
  await setGoodsFollowed(true, 4200101);
  await waitFor(() => expect(goods.view.rows[0]?.gid).toBe(4200101));
  const fromCart = [4200102, 4200103];
  await ApiClient.item.postGoodsFollowMulti({ goodsIDs: fromCart });
  updateFollowGoodsSubject(true, fromCart);
  await waitFor(() => expect(goods.view.rows.slice(0, 2).map(({ gid }) => gid)).toEqual(fromCart));
  while (!goods.view.isAllLoaded) await goods.loadMore();
  const { data } = await followed();
  expect(goods.view.rows).toHaveLength(37);
  expect(new Set(goods.view.rows.map(({ gid }) => gid))).toEqual(new Set(data.items));
  expect(Store.get(STATEKEYS.USER_COLLECTS_GOODS)).toHaveLength(37);
  goods.end();
});

it('narrows the followed goods by what the filter offers of them', async () => {
  const goods = new FollowedGoods({ filters: {} });
  const [category] = await loadFollowedCategories();
  await goods.choose({ filters: goodsFilters({ cate_id: category?.id }) });
  const cids = goods.view.rows.map(({ gid }) => findGoods(sandbox.world, gid)?.category.cid);
  expect(new Set(cids)).toEqual(new Set([category?.cid]));
  await goods.choose({ filters: goodsFilters({ size: ['均码'], price_elt: 60 }) });
  const found = goods.view.rows.map(({ gid }) => findGoods(sandbox.world, gid));
  expect(found.length).toBeGreaterThan(0);
  expect(found.every((one) => one && one.sizes.includes('均码') && one.pricePifa <= 60)).toBe(true);
});

it('ends the follows of goods that are off the shelf, and of no others', async () => {
  const { data } = await followed();
  const off = data.items.slice(3, 5);
  for (const gid of off) Object.assign(findGoods(sandbox.world, gid) ?? {}, { isOnSale: false });
  const isOff = (gid: number) => !findGoods(sandbox.world, gid)?.isOnSale;
  await cleanInvalidGoods();
  expect((await followed()).data.items).toEqual(data.items.filter((gid) => !isOff(gid)));
});

it('shows each stall with its newest goods, in the order of the follows', async () => {
  const stalls = new FollowedStalls({ sort: 'flagship_desc' });
  await stalls.refresh();
  expect(stalls.view.rows.every(({ goods, sid }) => goods.length === 3 && goods.every((one) => one.sid === sid))).toBe(
    true,
  );
  expect(stalls.view.total).toBe(14);
});

it('names the city that a stall is in', async () => {
  await updateSites();
  render(<FollowShopList />);
  expect(await screen.findByText('义乌 绣湖服装市场 2F C256')).toBeTruthy();
});

it('goes on after a page that lacks some of its follows, as long as more are counted', async () => {
  const pages = [[42001, null as never], [42003], []];
  sandbox.answer(apiMap.user.getMyFavouriteShops, ({ page }) => {
    const items = (pages[page - 1] ?? []).map((shop_id) => ({ shop_id }));
    return { items, page, pageSize: 10, pageCount: 2, total: 12 };
  });
  const stalls = new FollowedStalls({});
  await stalls.refresh();
  expect(stalls.view.isAllLoaded).toBe(false);
  await stalls.loadMore();
  expect([stalls.view.rows.length, stalls.view.isAllLoaded]).toEqual([2, true]);
  expect(Store.get(STATEKEYS.USER_COLLECTS_SHOPS)).not.toContain('null');
});

it('offers no order of own factories where all of them are', async () => {
  render(
    <Root>
      <FollowFactoryList />
    </Root>,
  );
  fireEvent.click(await screen.findByText('综合排序'));
  const orders = await screen.findAllByRole('radio');
  expect(orders.map(({ textContent }) => textContent)).toEqual(['综合排序', '合作意向']);
});

it('shows a factory that was followed on another page', async () => {
  render(<FollowFactoryList />);
  await waitFor(() => expect(sandbox.countOf(apiMap.factory.getFactoryList)).toBe(1));
  const factory = allFactories(sandbox.world).find(({ name }) => !document.body.textContent?.includes(name));
  await act(() => toggleCollect({ id: factory?.id ?? 0, isCollect: 0 }));
  await screen.findByText(factory?.name ?? '');
});

it('takes a stall out at once, and puts the button back when that is refused', async () => {
  render(<FollowShopList />);
  const buttons = await screen.findAllByText('取消关注');
  const row = buttons[0]?.closest<HTMLElement>('[role=none]');
  const button = () => within(row as HTMLElement).getByText(/关注$/);
  sandbox.answer(apiMap.market.postUnFollowShop, refuse('稍后再试'));
  fireEvent.click(button());
  await waitFor(() => expect(button().textContent).toBe('关注'));
  await waitFor(() => expect(failures.mock.lastCall?.[0]).toBe('稍后再试'));
  expect(button().textContent).toBe('取消关注');
});

it('doesn’t follow a stall again for a second, impatient tap', async () => {
  let answer: () => void = () => undefined;
  const answered = new Promise<object>((resolve) => (answer = () => resolve({})));
  sandbox.answer(apiMap.market.postUnFollowShop, () => answered);
  render(<FollowShopList />);
  const [first] = await screen.findAllByText('取消关注');
  fireEvent.click(first as HTMLElement);
  fireEvent.click(await screen.findByText('关注'));
  answer();
  await waitFor(() => expect(screen.queryByText('关注')).toBeNull());
  expect(sandbox.countOf(apiMap.market.postFollowShop)).toBe(0);
});
