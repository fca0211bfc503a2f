import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { allStalls, type Stall } from '@/sandbox/world/stalls/stalls';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { getAppConfig } from '@/framework/config/appConfig';
import { EShopContentTab } from '@/framework/config/enums/goods';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { bottomTabsOf } from './home/contentTabs';
import { kindOf } from './home/stallKind';
import { locationText, vipText } from './home/stallTexts';
import ShopDetailScreen from './ShopDetailScreen';

const sandbox = startSandbox();
mockLayoutSize();

const stallWith = (fits: (stall: Stall) => boolean): Stall => {
  const stall = allStalls(sandbox.world).find(fits);
  if (!stall) throw new Error('There is no such stall');
  return stall;
};

const open = ({ sid }: Pick<Stall, 'sid'>, contentTab?: EShopContentTab) =>
  render(
    <Root>
      <ShopDetailScreen route={{ key: 'stall', name: 'ROUTES_SHOP_DETAIL', params: { id: sid, contentTab } }} />
    </Root>,
  );

it('shows whose goods these are, and that the stall is closed', async () => {
  const stall = stallWith(({ services, zdid }) => services.includes(11) && zdid === 42);
  open(stall);
  await screen.findByText(stall.shopName);
  await screen.findByRole('alert');
  await waitFor(() => expect(screen.getAllByText('¥').length).toBeGreaterThan(2));
});

it('says that a stall has no goods yet', async () => {
  open({ sid: 42133 });
  await screen.findByText('暂无相关宝贝');
  await screen.findByText('新开小铺');
});

it('keeps the prices of some sites for those who have signed in', async () => {
  const stall = stallWith(({ zdid }) => zdid === 54);
  await getAppConfig();
  open(stall);
  expect((await screen.findAllByText('登录查看价格')).length).toBeGreaterThan(1);
});

it('shows a stall of which the platform knows neither kind nor trades', async () => {
  const stall = { zdid: 42, shop_name: '新来的', is_flagship: null, is_gold: null, main_cate_name: null };
  sandbox.answer(apiMap.market.getShopExtend, () => stall as never);
  open({ sid: 42001 });
  await screen.findByText('新来的');
  await screen.findAllByText('¥');
});

it('says what its goods are ordered by, also when the new order can’t be had', async () => {
  open({ sid: 42001 });
  await screen.findAllByText('¥');
  const chosen = () => screen.getAllByRole('tab', { selected: true }).map(({ textContent }) => textContent);
  const press = () => fireEvent.click(screen.getByRole('tab', { name: '新品' }));
  addFault(sandbox.world, { on: 'shop.goods.app.list', code: 90000, msg: '活动太火爆', times: 1 });
  // Chosen already.
  await act(async () => void fireEvent.click(screen.getByRole('tab', { name: '综合' })));
  press();
  await waitFor(() => expect(chosen()).toContain('新品'));
  await waitFor(() => expect(chosen()).toContain('综合'));
  press();
  await waitFor(() => expect(sandbox.countOf(apiMap.market.getShopGoodsList)).toBe(3));
  expect(chosen()).toContain('新品');
});

it('stands though the connection breaks once on the way to each of its records', async () => {
  for (const on of ['shopExtend.get', 'shop.v.get']) addFault(sandbox.world, { on, isCutOff: true, times: 1 });
  open({ sid: 42003 });
  await screen.findByLabelText('分享');
});

it('can be tried again', async () => {
  addFault(sandbox.world, { on: 'shopExtend.get', code: 500, msg: '稍后再试', times: 1 });
  open({ sid: 42001 });
  await screen.findByText('加载商家详情失败');
  fireEvent.click(screen.getByText('刷新试试'));
  await screen.findAllByText('¥');
});

it('knows at once whether the user follows the stall', async () => {
  signInAs(sandbox, 'buyer-full');
  const sid = 42001;
  Store.update(STATEKEYS.USER_COLLECTS_SHOPS, [String(sid)]);
  open({ sid });
  await screen.findByText('关注');
  expect(Store.get(STATEKEYS.USER_COLLECTS_SHOPS)).not.toContain(String(sid));
});

const { DESC, GOOD, CAT, CUSTOMER, STRENGTH_FACTORY, STRENGTH_MERCHANT } = EShopContentTab;

it.each([
  [{}, {}, []],
  [{ is_gold: 1 }, {}, [DESC, GOOD, CUSTOMER, CAT]],
  [
    { is_flagship: 1, service_num: '1,8' },
    { factoryId: 3, strengthPicture: 'a' },
    [DESC, GOOD, STRENGTH_FACTORY, CUSTOMER, CAT],
  ],
  [{ service_num: '8' }, { strengthPicture: 'a' }, [DESC, GOOD, STRENGTH_MERCHANT, CUSTOMER, CAT]],
] as const)('offers at the foot of %j with %j', (stall, extras, tabs) => {
  expect(bottomTabsOf(kindOf(stall), extras)).toEqual(tabs);
});

it.each([
  [{ zdid: 42, market_name: '十三行', dangkou_no: '318' }, '十三行 318'],
  [{ zdid: 48, market_name: '站前', dangkou_no: 'N档' }, '潮汕 站前'],
])('tells the city of a stall that is elsewhere', (stall, text) => {
  expect(locationText(stall, 42)).toBe(text);
});

it.each([
  [{ vip_level: 0, vip_end: '2025-03-01' }, '非vip'],
  [{ vip_level: 1, vip_end: '2025-03-01 00:00:00' }, '2025-03-01到期'],
  [{ vip_level: 2, is_flagship: 1, flagship_end_time: '', vip_end: '2025-03-01' }, ''],
] as const)('tells until when %j pays', (stall, text) => {
  expect(vipText(stall)).toBe(text);
});

it('says that a stall’s own categories are missing, beside those of its Taobao shop', async () => {
  sandbox.answer(apiMap.market.getShopVoskCategory, refuse('活动太火爆'));
  open({ sid: 42001 }, EShopContentTab.CAT);
  await screen.findByText('活动太火爆');
});
