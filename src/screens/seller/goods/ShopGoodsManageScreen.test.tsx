import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { findGoods } from '@/sandbox/world/goods/goods';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { clock } from '@/tests/clock';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { OwnStall } from '@/framework/api/records/seller';
import { changes } from '@/framework/events/changes';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { USER_ROLE } from '@/utils/user/userRole';
import ShopGoodsManageScreen from './ShopGoodsManageScreen';

/** The same owner's stall without any goods. */
const EMPTY = 52028;

const sandbox = startSandbox();
clock.hurry();
mockLayoutSize(375, 1600);

const actAs = (sid: number): void => {
  Store.update(STATEKEYS.USER_SELECTED_ROLE, USER_ROLE.shop);
  Store.update(STATEKEYS.USER_SHOP_INFO, { sid } as OwnStall);
};

beforeEach(() => {
  signInAs(sandbox, 'owner');
  actAs(42023);
});

const open = async (): Promise<void> => {
  render(
    <Root>
      <ShopGoodsManageScreen />
    </Root>,
  );
  await screen.findAllByText('更多');
};

const countOn = (tab: string): number => {
  const name = screen.getAllByRole('tab').find(({ textContent }) => textContent?.startsWith(tab))?.textContent;
  return Number(/\d+/.exec(name ?? '')?.[0]);
};

/** Somebody who doesn't trust the network. */
const tap = (element: HTMLElement): void => {
  for (let time = 0; time < 5; time += 1) fireEvent.click(element);
};

it.each([
  { network: 'good', faults: [] },
  { network: 'bad', faults: [{ on: 'itemStatus', isCutOff: true, times: 1 }] },
])(
  'takes a goods off the shelf once, tells everybody, and counts both shelves anew, on a $network network',
  async ({ faults }) => {
    const told = vi.fn();
    const leave = changes.on('goods', told);
    await open();
    await waitFor(() => expect(countOn('下架')).toBeGreaterThan(0));
    const [onSale, offSale] = [countOn('在售'), countOn('下架')];
    for (const fault of faults) addFault(sandbox.world, fault);
    tap(screen.getAllByText('更多')[0] as HTMLElement);
    tap(await screen.findByText('下架'));
    await waitFor(() => expect([countOn('在售'), countOn('下架')]).toEqual([onSale - 1, offSale + 1]));
    leave();
    const [[gid] = []] = told.mock.lastCall ?? [];
    expect([sandbox.countOf(apiMap.item.updateItemStatusV2), findGoods(sandbox.world, gid)?.isOnSale]).toEqual([
      1,
      false,
    ]);
  },
);

it('shows nothing of a stall once its owner acts as another one', async () => {
  await open();
  const first = countOn('在售');
  // An answer about the first stall comes after the change.
  addFault(sandbox.world, { on: 'shop.goods.list', delay: 1, times: 1 });
  fireEvent.change(screen.getByLabelText('搜索'), { target: { value: 'D' } });
  act(() => actAs(EMPTY));
  await waitFor(() => expect(screen.getAllByText('暂无商品').length).toBeGreaterThan(0));
  await act(() => vi.advanceTimersByTimeAsync(2000));
  expect([first > 0, countOn('在售'), screen.queryByText('更多')]).toEqual([true, NaN, null]);
});

it('begins at the top with the goods of another filter', async () => {
  await open();
  const list = screen.getAllByText('更多')[0]?.closest('[style*="overflow"]')?.firstElementChild as HTMLElement;
  list.scrollTop = 900;
  fireEvent.click(screen.getByLabelText('筛选'));
  await screen.findByText('库存状态');
  fireEvent.click(screen.getAllByText('缺货').at(-1) as HTMLElement);
  fireEvent.click(screen.getByText('确定'));
  await screen.findByLabelText('筛选，已选');
  await waitFor(() => expect(list.scrollTop).toBe(0));
});
