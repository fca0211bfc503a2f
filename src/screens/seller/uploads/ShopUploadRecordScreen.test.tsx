import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { OwnStall } from '@/framework/api/records/seller';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { dayNumber, daysBefore } from '@/parts/charts/daysOf';
import ShopUploadRecordScreen from './ShopUploadRecordScreen';

const sandbox = startSandbox();
mockLayoutSize();

interface Asked {
  itemNo?: string;
  channels: number[];
  startTime: number;
  endTime: number;
}

let asked: Asked[];
beforeEach(async () => {
  asked = [];
  signInAs(sandbox, 'owner');
  sandbox.answer(apiMap.log.getShareLogByShop, (params) => {
    const { itemNo, channels, startTime, endTime } = params as unknown as Asked;
    asked.push({ itemNo, channels, startTime, endTime });
    const items = itemNo ? [] : [{ id: 1, itemNo: 'A-1', goodsID: 7, channel: 101, itemPic: '' }];
    return { items, total: items.length } as never;
  });
  Store.update(STATEKEYS.USER_SHOP_INFO, { sid: 42023, zdid: 42 } as OwnStall);
  render(
    <Root>
      <ShopUploadRecordScreen />
    </Root>,
  );
  await screen.findByText('A-1');
});

const dayBefore = (days: number): number => dayNumber(daysBefore(days).from);

it('searches once for a goods number, and begins with all goods again on other days', async () => {
  const field = screen.getByPlaceholderText<HTMLInputElement>('搜索货号');
  act(() => field.focus());
  for (const value of ['B', 'B-', 'B-2 ']) fireEvent.change(field, { target: { value } });
  await screen.findByText(/^没有找到与 B-2 +有关的记录$/);
  expect(asked.map(({ itemNo }) => itemNo)).toEqual([undefined, 'B-2']);
  expect(screen.queryByText('共 0 条')).toBeNull();
  fireEvent.change(field, { target: { value: 'A' } });
  expect(screen.queryByText(/与 A 有关/)).toBeNull();
  act(() => field.blur());
  expect(screen.queryByText('共 0 条')).not.toBeNull();

  act(() => field.focus());
  fireEvent.click(screen.getByRole('tab', { name: '昨天' }));
  await screen.findByText('A-1');
  expect([field.value, document.activeElement === field]).toEqual(['', false]);
  expect(asked.at(-1)).toEqual({ channels: [], startTime: dayBefore(1), endTime: dayBefore(1) });
});

it('doesn’t leave the records of today under other days that can’t be had', async () => {
  sandbox.answer(apiMap.log.getShareLogByShop, refuse('稍后再试'));
  fireEvent.click(screen.getByRole('tab', { name: '近30天' }));
  const again = await screen.findByText('刷新试试');
  expect([screen.queryByText('A-1'), screen.queryByText('共 1 条')]).toEqual([null, null]);
  sandbox.answer(apiMap.log.getShareLogByShop, ({ startTime }) => {
    const items = startTime === dayBefore(30) ? [{ id: 2, itemNo: 'A-2', goodsID: 7, channel: 101, itemPic: '' }] : [];
    return { items, total: items.length } as never;
  });
  fireEvent.click(again);
  await screen.findByText('A-2');
});

it('follows each way that is chosen in the drawer, which stays open', async () => {
  fireEvent.click(screen.getByRole('button', { name: '筛选' }));
  fireEvent.click(await screen.findByText('拼多多'));
  fireEvent.click(screen.getByText('抖音'));
  await waitFor(() => expect(asked).toHaveLength(3));
  fireEvent.click(screen.getByText('重置'));
  await waitFor(() => expect(asked).toHaveLength(4));
  expect(asked.map(({ channels }) => channels.length)).toEqual([0, 1, 2, 0]);
  expect(asked.every(({ startTime, endTime }) => startTime === dayBefore(0) && endTime === dayBefore(0))).toBe(true);
  expect(screen.queryByText('确定')).not.toBeNull();
});
