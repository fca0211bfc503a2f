import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Linking } from 'react-native';
import { beforeEach, expect, it, vi, type MockInstance } from 'vitest';
import { messagesBetween } from '@/sandbox/world/messages/chats';
import { expireSessions } from '@/sandbox/world/sessions';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import type { GoodsDetail } from '@/framework/api/records/goods';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { clipboard } from '@/platform/clipboard';
import * as openLogin from '@/utils/user/openLogin';
import type { Contact } from './contactOptions';
import { serviceUrlAddMetadata } from './serviceUrlAddMetadata';
import { showAlternativeAppAlertContent } from './showAlternativeAppAlertContent';
import { showShopContactCard } from './showShopContactCard';

const sandbox = startSandbox();
let [copy, open, to]: MockInstance[] = [];

const link = (name: string) => ({ name, url: `${name}://` });

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  copy = vi.spyOn(clipboard, 'setText').mockResolvedValue();
  open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  to = vi.spyOn(Navigator, 'to').mockReturnValue();
  const taobao = { itemUrl: 'goods=', shopUrl: 'shop=' };
  const links = { wechat: link('微信'), qq: link('QQ'), QianNiu: link('千牛'), WangXin: link('旺信'), taobao };
  Store.update(STATEKEYS.DICTIONARY_LINKS, links as never);
  render(<Root>{null}</Root>);
});

const stall: Contact = {
  shop_id: 7,
  zdid: 42,
  wechat: 'jintang',
  phone: '13800000000/ 020-81234567/',
  item_user_nick: '锦棠旺旺',
  qq: '',
  address: '十三行 3楼 318',
  kefu_info: { is_app_contact_on: 1, is_app_im_on: 1 },
};

const show = (shopInfo: Contact, goodsInfo?: Partial<GoodsDetail>) =>
  act(async () => void showShopContactCard({ shopInfo, goodsInfo }));
const press = async (text: string) => fireEvent.click(await screen.findByText(text));
const rows = async () => {
  await screen.findByText('取消');
  return screen.getAllByRole('button').map(({ textContent }) => textContent);
};

it('copies, dials and opens each way', async () => {
  await show(stall);
  await press('jintang');
  await waitFor(() => expect([copy?.mock.lastCall, open?.mock.lastCall]).toEqual([['jintang'], ['微信://']]));
  await show(stall);
  await press('13800000000/ 020-81234567/');
  await press('020-81234567');
  await press('呼叫');
  await waitFor(() => expect(open).toHaveBeenLastCalledWith('tel:020-81234567'));
  await show(stall);
  await press('十三行 3楼 318');
  await screen.findByText('已复制地址');
});

it.each([
  ['the goods there', { item_shop_id: '9' }, { item_id: 600 }, 'goods=600'],
  ['the shop there', { item_shop_id: '9' }, undefined, 'shop=9'],
])('opens Taobao at %s', async (_name, more, goods, url) => {
  await show({ ...stall, ...more }, goods);
  await press('锦棠旺旺');
  await waitFor(() => expect(open?.mock.calls).toEqual([[url]]));
});

it('copies the Wangwang name of a stall without a Taobao shop, and says so of an app that isn’t there', async () => {
  await show(stall);
  await press('锦棠旺旺');
  open?.mockRejectedValue(new Error('no app'));
  await press('前往千牛');
  await screen.findByText('请先安装千牛');
  expect(copy?.mock.calls).toEqual([['锦棠旺旺']]);
});

it('lists what a stall offers', async () => {
  await show({ ...stall, zdid: 41, address: '' });
  const names = (await rows()).map((text) => text?.slice(0, 4));
  expect(names).toEqual(['档口微信', '档口旺旺', '档口QQ', '档口客服', '取消']);
  await press('暂无');
  expect(screen.getByText('暂无')).toBeTruthy();
});

it('opens the chat at once where there is nothing else, with the goods', async () => {
  await show({ ...stall, shop_id: 42001, kefu_info: { is_app_im_on: 1, is_app_contact_on: 0 } }, { gid: 5 });
  await waitFor(() => expect(to).toHaveBeenCalledTimes(1));
  expect(to?.mock.lastCall).toMatchObject(['ROUTES_IM_CHAT', { toIMUserId: 's:42001', goodsInfo: { gid: 5 } }]);
  const buyer = `u:${Store.get(STATEKEYS.USER_INFO)?.id}`;
  expect(messagesBetween(sandbox.world, buyer, 's:42001')[0]?.custom).toMatchObject({ type: 'preview', gid: '5' });
});

it('asks for the login if the platform has ended it, and opens the chat then', async () => {
  expireSessions(sandbox.world, false);
  const login = vi.spyOn(openLogin, 'openLogin').mockResolvedValue();
  await show({ ...stall, shop_id: 42001, kefu_info: { is_app_im_on: 1, is_app_contact_on: 0 } });
  await waitFor(() => expect(login).toHaveBeenCalled());
  signInAs(sandbox, 'buyer-full');
  await waitFor(() => expect(to?.mock.lastCall?.[0]).toBe('ROUTES_IM_CHAT'));
  expect(screen.queryByText(/登录失败/)).toBeNull();
});

it('loads a stall of which only the number is known', async () => {
  await act(async () => void showShopContactCard({ shopId: 42001 }));
  expect(await rows()).toContain('取消');
  expect((await rows()).length).toBeGreaterThan(5);
});

it('puts a Wangwang id on the clipboard again while WangXin starts', async () => {
  await act(() => showAlternativeAppAlertContent('锦棠'));
  vi.useFakeTimers();
  fireEvent.click(screen.getByText('前往旺信'));
  await vi.advanceTimersByTimeAsync(9000);
  expect([copy?.mock.calls.length, open?.mock.calls]).toEqual([4, [['旺信://']]]);
});

it.each([
  ['a?b=c=d', 'a?b=c=d&metadata=[{"name":"\\u54a8\\u8be2","value":"1"}]'],
  ['a', 'a?metadata=[{"name":"\\u54a8\\u8be2","value":"1"}]'],
  [
    'a?metadata=[{"name":"x","value":"2"}]&e=f',
    'a?metadata=[{"name":"x","value":"2"},{"name":"\\u54a8\\u8be2","value":"1"}]&e=f',
  ],
  ['a?metadata={', 'a?metadata={'],
])('tells the service where somebody comes from: %s', (url, expected) => {
  expect(decodeURIComponent(serviceUrlAddMetadata(url, [{ name: '咨询', value: '1' }]))).toBe(expected);
});
