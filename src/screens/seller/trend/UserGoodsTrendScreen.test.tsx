import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Toast } from '@/components/overlay/Toast';
import { apiMap } from '@/framework/api/apiMap';
import type { OwnStall } from '@/framework/api/records/seller';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import UserGoodsTrendScreen from './UserGoodsTrendScreen';
import { chinaNow } from '@/framework/date/ChinaTime';

const sandbox = startSandbox();

const day = { log_date: '2026-12-01', total: 5 };
const visits = (total: number) => () => ({ data: [day], today: { total, up_or_down: 1 } }) as never;

beforeEach(() => {
  signInAs(sandbox, 'owner');
  sandbox.answer(apiMap.seller.shopFlow, visits(305));
});

const open = (): void => {
  Store.update(STATEKEYS.USER_SHOP_INFO, { sid: 42023 } as OwnStall);
  render(
    <Root>
      <UserGoodsTrendScreen />
    </Root>,
  );
};

it('never shows visits as uploads, nor the uploads of another period', async () => {
  const said = vi.spyOn(Toast, 'info');
  let trend = { trend: [day], total: 70_077 };
  let answer = (): void => undefined;
  sandbox.answer(apiMap.seller.dataUploadTrend, async () => {
    await new Promise<void>((resolve) => (answer = resolve));
    return trend;
  });
  open();
  await screen.findByText('305');
  fireEvent.click(screen.getByRole('tab', { name: '宝贝上传量' }));
  await screen.findByText('总上传量');
  expect([screen.queryByText('305'), screen.queryByText('--') !== null]).toEqual([null, true]);
  await waitFor(() => expect(sandbox.countOf(apiMap.seller.dataUploadTrend)).toBe(1));
  await act(async () => answer());
  await screen.findByText('70077');

  fireEvent.click(screen.getByRole('tab', { name: '店铺流量' }));
  await screen.findByText('305');
  trend = { trend: [], total: 0 };
  fireEvent.click(screen.getByRole('tab', { name: '宝贝上传量' }));
  await waitFor(() => expect(sandbox.countOf(apiMap.seller.dataUploadTrend)).toBe(2));
  await act(async () => answer());
  await waitFor(() => expect(said.mock.lastCall?.[0]).toBe('暂无数据，请重新选择日期'));
  expect([screen.queryByText('70077'), screen.queryByLabelText(/今日数量/)]).toEqual([null, null]);
});

it('says what went wrong with the goods, also when their trend comes later', async () => {
  const fail = vi.spyOn(Toast, 'fail');
  const hide = vi.spyOn(Toast, 'hide');
  sandbox.answer(apiMap.seller.uploadData, refuse('排行稍后再看'));
  open();
  await screen.findByText('305');
  fireEvent.click(screen.getByRole('tab', { name: '宝贝上传量' }));
  await waitFor(() => expect(fail.mock.lastCall?.[0]).toBe('排行稍后再看'));
  expect(fail.mock.invocationCallOrder[0]).toBeGreaterThan(hide.mock.invocationCallOrder.at(-1) ?? 0);
});

it('begins with another stall’s own figures when the role changes', async () => {
  open();
  await screen.findByText('305');
  sandbox.answer(apiMap.seller.shopFlow, visits(12));
  act(() => Store.update(STATEKEYS.USER_SHOP_INFO, { sid: 42129 } as OwnStall));
  expect(screen.queryByText('305')).toBeNull();
  await screen.findByText('12');
});

it('offers no day after today as the end, and asks for the days that were chosen', async () => {
  open();
  await screen.findByText('305');
  const today = chinaNow();
  fireEvent.click(screen.getByRole('button', { name: `结束日期 ${today.format('yyyy-MM-dd')}` }));
  await screen.findByText('完成');
  expect(screen.queryByText(`${today.day}日`)).not.toBeNull();
  expect(screen.queryByText(`${today.day + 1}日`)).toBeNull();
  fireEvent.click(screen.getByText('完成'));
  await waitFor(() => expect(sandbox.countOf(apiMap.seller.shopFlow)).toBe(2));
  const { searchParams } =
    sandbox.requests.findLast(({ url }) => url.pathname.includes('shop/flow'))?.url ?? new URL('');
  expect([searchParams.get('start'), searchParams.get('end')]).toEqual(
    [today.addDays(-30), today].map((date) => date.format('yyyyMMdd')),
  );
});

it('goes back to the last 30 days when the date is cleared', async () => {
  // Where these don't begin on the first, which is chosen below.
  vi.setSystemTime(chinaNow().endOf('month').addDays(15).milliseconds);
  open();
  await screen.findByText('305');
  const start = () => screen.getByRole('button', { name: /^开始日期/ }).textContent;
  const usual = start();
  fireEvent.click(screen.getByRole('button', { name: /^开始日期/ }));
  const days = (await screen.findAllByLabelText('选项'))[2] as HTMLElement;
  fireEvent.scroll(days, { target: { scrollTop: 0 } });
  await act(() => vi.advanceTimersByTimeAsync(1000));
  fireEvent.click(screen.getByText('完成'));
  await waitFor(() => expect(start()).not.toBe(usual));
  fireEvent.click(screen.getByRole('button', { name: /^开始日期/ }));
  fireEvent.click(await screen.findByText('清除'));
  await waitFor(() => expect(start()).toBe(usual));
});

it('offers to ask again for visits that couldn’t be had', async () => {
  sandbox.answer(apiMap.seller.shopFlow, refuse('系统繁忙'));
  open();
  const retry = await screen.findByText('刷新试试');
  sandbox.answer(apiMap.seller.shopFlow, visits(305));
  await act(async () => undefined);
  fireEvent.click(retry);
  await screen.findByText('305');
  expect(screen.queryByText('刷新试试')).toBeNull();
});
