import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { accountOfScenario } from '@/sandbox/world/accounts';
import { addFault } from '@/sandbox/world/faults';
import { follow, isFollowed } from '@/sandbox/world/follows';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import { UserContextProvider } from '@/framework/session/UserContext';
import { stateKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import type { GoodsItem } from '../GoodsItem';
import { MasonryItem } from '../list/MasonryItem';
import { checkIsPostageFree } from '@/utils/item/tags';
import { ItemCard, type ItemProps } from './ItemCard';

const sandbox = startSandbox();
const to = vi.fn<typeof Navigator.to>();

let goods: GoodsItem;

beforeEach(async () => {
  to.mockClear();
  vi.spyOn(Navigator, 'to').mockImplementation(to);
  const { data } = await ApiClient.search.getGoodsSearchResult({ site_id: 42, page: 1, page_size: 1 });
  goods = data?.items?.[0] as GoodsItem;
});

const show = (props: Partial<ItemProps> = {}) =>
  render(
    <Root>
      <UserContextProvider>
        <ItemCard data={goods} {...props} />
      </UserContextProvider>
    </Root>,
  );

/** As a list shows it, which knows whose buttons are open. */
const showInList = (cardOptions = {}) =>
  render(
    <Root>
      <UserContextProvider>
        <MasonryItem
          entry={{ masonryType: 'item', data: goods, index: 1, key: 'a', column: 0 }}
          cardOptions={cardOptions}
        />
      </UserContextProvider>
    </Root>,
  );

const tap = (label: string) =>
  act(async () => void fireEvent.click(screen.queryByText(label) ?? screen.getByLabelText(label)));

const shownText = (): string => document.body.textContent ?? '';

it('opens the goods with what the card knows of it', async () => {
  show({ channel: 'home' });
  await tap(`${goods.item_no} ${goods.item_title}`);
  const { gid, item_title, item_price_pifa, item_pic_url, item_no, sid, zdid, spm } = goods;
  const known = { itemTitle: item_title, itemPrice: item_price_pifa, itemImg: item_pic_url, itemNo: item_no };
  const badges = { isPostageFree: checkIsPostageFree(goods), isPreSale: Boolean(goods.is_pre_sale) };
  const way = { sid, zdid, channel: 'home', spm };
  expect(to).toHaveBeenCalledWith('ROUTES_ITEM_DETAIL', { id: gid, ...known, ...badges, ...way });
});

it('hides prices from guests where the site wants it, until they sign in', () => {
  goods = { ...goods, item_price_pifa: 12.5, zdid: 54 };
  Store.update(STATEKEYS.APP_FECONFIG, { siteLoginToSeePrice: [54] } as never);
  show();
  expect(shownText()).toContain('登录查看价格');
  expect(shownText()).not.toContain('12.50');
  act(() => void signInAs(sandbox, 'buyer-full'));
  expect(shownText()).toContain('¥12.50');
});

it('shows no price where none came', () => {
  show({ data: { ...goods, item_price_pifa: undefined } });
  expect(shownText()).toContain('¥-- --');
});

it('offers others of the kind for a followed goods that is off the shelf', async () => {
  show({ type: 'follow', data: { ...goods, is_show: 0 } });
  expect(shownText()).toContain('已失效');
  expect(shownText()).not.toContain('¥');
  expect(screen.queryByLabelText('更多操作')).toBeNull();
  await tap('找同款');
  expect(to).toHaveBeenCalledWith('ROUTES_SEARCH_STU_RESULT', expect.objectContaining({ gid: goods.gid }));
});

it.each<[Partial<GoodsItem>, object, string]>([
  [{ item_pic_url: '' }, {}, '宝贝缺少主图'],
  [{ sid: 7 }, { shopCloseImgSearch: [7] }, '当前店铺图搜已关闭'],
])('says why there is no search by the picture of %j', async (own, config, words) => {
  Store.update(STATEKEYS.APP_FECONFIG, config as never);
  show({ type: 'follow', data: { ...goods, is_show: 0, ...own } });
  await tap('找同款');
  expect(to).not.toHaveBeenCalled();
  expect(shownText()).toContain(words);
});

it('follows and unfollows from the open card', async () => {
  signInAs(sandbox, 'buyer-full');
  const user = accountOfScenario(sandbox.world, 'buyer-full');
  const isKept = () => isFollowed(sandbox.world, user, 'goods', goods.gid);
  const heard = vi.fn();
  showInList({ onFollowStatusChange: heard });
  await tap('更多操作');
  await tap('收藏');
  await screen.findByText('已收藏');
  expect([isKept(), Store.get(STATEKEYS.USER_COLLECTS_GOODS)?.includes(String(goods.gid))]).toEqual([true, true]);

  await tap('已收藏');
  await screen.findByText('收藏');
  expect(isKept()).toBe(false);
  expect(heard.mock.calls).toEqual([[true], [false]]);
});

it('stays followed though the answer to how it was comes later', async () => {
  signInAs(sandbox, 'buyer-full');
  sandbox.answer(apiMap.item.getGoodsIsFollow, () => ({ isFavourite: false }));
  addFault(sandbox.world, { on: 'goods.my.check', delay: 2 });
  showInList();
  await tap('更多操作');
  await tap('收藏');
  await screen.findByText('已收藏');
  await act(() => vi.advanceTimersByTimeAsync(2500));
  expect(shownText()).toContain('已收藏');
});

it('keeps its state when the platform refuses a follow, and can try again', async () => {
  signInAs(sandbox, 'buyer-full');
  showInList();
  await tap('更多操作');
  addFault(sandbox.world, { on: 'goods.add', code: 500, msg: '收藏夹已满', times: 1 });
  await tap('收藏');
  await screen.findByText('收藏夹已满');
  await tap('收藏');
  await screen.findByText('已收藏');
});

it.each([
  ['a stall without a team', () => sandbox.answer(apiMap.seller.hasDaifaV2, () => ({ items: [] })), '暂无代发'],
  ['a stall that could not be asked about', () => addFault(sandbox.world, { on: 'hasdaifa', code: 500 }), '加入代发'],
])('offers for %s what may be there', async (_stall, prepare, words) => {
  prepare();
  showInList();
  await tap('更多操作');
  await screen.findByText(words);
});

it('deletes a followed goods from its list, after a failure too', async () => {
  signInAs(sandbox, 'buyer-full');
  const user = accountOfScenario(sandbox.world, 'buyer-full');
  if (user) follow(sandbox.world, user, 'goods', [goods.gid]);
  const listStateKey = stateKey<GoodsItem[]>('items.followed');
  Store.update(listStateKey, [goods, { gid: 5, gid_unique: '5' }]);
  const count = () => Store.get(listStateKey)?.length;
  addFault(sandbox.world, { on: 'goods.cancel', code: 500, msg: '请稍后再试', times: 1 });
  show({ active: true, maskType: 'delete', listStateKey });
  await tap('删除');
  await waitFor(() => expect(shownText()).toContain('请稍后再试'));
  expect(count()).toBe(2);
  await tap('删除');
  await waitFor(() => expect(count()).toBe(1));
});
