import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { OwnStall } from '@/framework/api/records/seller';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { toSyncDraft, findChanges, type SyncDraft } from './syncDraft';
import UserShopConnectTaobaoScreen from './UserShopConnectTaobaoScreen';

const rule = { price_mode: 'formula', price_formula: 'y=x*0.4', privilege_desc: '打4折' } as const;
const shop = { item_shop_url: 'https://shop1.taobao.com', item_user_nick: '锦丽' };
const synced = { syn_disable: 0, ...rule, ...shop } as OwnStall;
const plain = { syn_disable: 1 } as OwnStall;

it.each<[string, OwnStall, Partial<SyncDraft>, unknown]>([
  ['nothing', synced, {}, []],
  ['nothing of a switch that went on and off', plain, { ...shop, isOn: false }, []],
  ['that something is missing', plain, { ...shop, isOn: true }, 'incomplete'],
  [
    'what was filled in',
    plain,
    { ...rule, ...shop, isOn: true },
    [
      ['syn_disable', 0],
      ['item_shop_url', shop.item_shop_url],
      ['price_mode', 'formula'],
      ['price_formula', 'y=x*0.4'],
      ['privilege_desc', '打4折'],
      ['item_user_nick', '锦丽'],
    ],
  ],
  [
    'the stored settings to turn it off',
    synced,
    { item_shop_url: '', item_user_nick: '新旺旺', isOn: false },
    [
      ['syn_disable', 1],
      ['price_mode', 'formula'],
      ['price_formula', 'y=x*0.4'],
      ['privilege_desc', '打4折'],
      ['item_user_nick', '锦丽'],
    ],
  ],
])('tells the platform %s', (_what, stall, draft, expected) => {
  const changes = findChanges(stall, { ...toSyncDraft(stall), ...draft });
  expect(typeof changes === 'string' ? changes : changes.map(({ field, value }) => [field, value])).toEqual(expected);
});

const sandbox = startSandbox();
const failures = watchFailures();
const back = vi.fn();
const opened = vi.fn();

beforeEach(() => {
  signInAs(sandbox, 'owner');
  back.mockReset();
  vi.spyOn(Navigator, 'back').mockImplementation(back);
  vi.spyOn(Navigator, 'to').mockImplementation(opened);
});

const begin = async (sid: number): Promise<void> => {
  Store.update(STATEKEYS.USER_SHOP_INFO, { sid, shop_name: '锦丽时装' } as OwnStall);
  render(
    <Root>
      <UserShopConnectTaobaoScreen />
    </Root>,
  );
  await screen.findByRole('switch');
};

/** Hands a text or a rule to whoever opened the form. */
const fillIn = (given: unknown): Promise<void> => act(async () => opened.mock.lastCall?.[1].headerRightOnPress(given));

const leave = (): void => void fireEvent.click(screen.getByLabelText('返回'));

it('leaves the settings alone when somebody only looks at them', async () => {
  await begin(42023);
  leave();
  expect([back.mock.calls.length, sandbox.countOf(apiMap.seller.updateShop)]).toEqual([1, 0]);
});

it('asks for nothing while the platform is still looking at it', async () => {
  sandbox.answer(apiMap.seller.shopDetail, () => ({ sid: 42023, syn_disable: 0, item_shop_url: null }) as never);
  sandbox.answer(apiMap.seller.updateApplyResult, () => ({ item_shop_url: 0 as const }));
  await begin(42023);
  leave();
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
});

it('stands although nothing has ever been looked at, with prices locked until that is known', async () => {
  sandbox.answer(apiMap.seller.updateApplyResult, () => null as never);
  await begin(42023);
  fireEvent.click(screen.getByRole('switch'));
  expect(screen.getAllByText('待审核')).toHaveLength(1);
});

it('saves on leaving, and lets people out who have no connection', async () => {
  await begin(42023);
  fireEvent.click(screen.getByRole('switch'));
  leave();
  fireEvent.click(await screen.findByText('继续填写'));
  fireEvent.click(screen.getByText('批发价'));
  await waitFor(() => expect(opened).toHaveBeenCalled());
  await fillIn(rule);
  fireEvent.click(screen.getByText('淘宝店首页链接'));
  await waitFor(() => expect(opened.mock.lastCall?.[0]).toBe('ROUTES_USER_DATA_CHANGE'));
  await fillIn('https://a.shop1.taobao.com');
  await fillIn(shop.item_shop_url);
  fireEvent.click(screen.getByText('旺旺'));
  await waitFor(() => expect(opened.mock.lastCall?.[0]).toBe('ROUTES_CONNECT_ACCOUNT_WEBVIEW'));
  await act(async () => opened.mock.lastCall?.[1].onSuccess());

  // Both forms have closed.
  expect(back).toHaveBeenCalledTimes(2);
  back.mockClear();
  addFault(sandbox.world, { isDropped: true });
  leave();
  leave();
  await waitFor(() => expect(failures).toHaveBeenCalledTimes(1));
  leave();
  await screen.findByText('放弃修改');
  // Whoever presses back twice loses nothing.
  act(() => void Navigator.onHardwareBackPress());
  await waitFor(() => expect(failures).toHaveBeenCalledTimes(2));
  expect(back).not.toHaveBeenCalled();
  leave();
  fireEvent.click(await screen.findByText('放弃修改'));
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
});

it.each([
  ['reviews', 0, '已提交，请等待审核'],
  ['takes at once', 1, '已提交'],
] as const)('says what becomes of a change that the platform %s', async (_what, syn_disable, words) => {
  sandbox.answer(apiMap.seller.shopDetail, () => ({ ...synced, sid: 42023 }));
  sandbox.answer(apiMap.seller.updateShop, () => undefined);
  await begin(42023);
  fireEvent.click(screen.getByRole('switch'));
  fireEvent.click(await screen.findByText('关闭同步'));
  sandbox.answer(apiMap.seller.updateApplyResult, () => ({ syn_disable }));
  leave();
  expect(await screen.findByText(words)).toBeTruthy();
  expect(back).toHaveBeenCalledTimes(1);
});
