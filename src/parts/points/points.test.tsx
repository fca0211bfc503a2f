import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { atNoon } from '@/tests/atNoon';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { watchFailures } from '@/tests/sandbox/watchFailures';
import { recordTouch } from '@/components/overlay/lastTouchTime';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { loadPointsInfo } from '@/utils/user/updatePointsInfo';
import ShopPoints from './ShopPoints';
import { showSignCard } from './showSignCard';
import { chinaNow, ChinaTime } from '@/framework/date/ChinaTime';

const BUSY = 42023;
const EMPTY = 52028;

atNoon();
const sandbox = startSandbox();
const failures = watchFailures();

const opened = vi.fn();
beforeEach(() => {
  opened.mockReset();
  vi.spyOn(Navigator, 'to').mockImplementation(opened);
  signInAs(sandbox, 'owner');
});

const card = (shopId: number, shopZdid: number, refreshes = 0) => (
  <>
    <ShopPoints key={shopId} shopId={shopId} shopZdid={shopZdid} refreshes={refreshes} />
    <Root />
  </>
);

const inLast = (month: number, day: number): void => {
  vi.setSystemTime(ChinaTime.of(chinaNow().year - 1, month - 1, day).toDate());
  // Nobody has touched the screen later than that.
  recordTouch();
};

/** Waits for the tasks, whose buttons come to life a moment later. */
const openTasks = async (): Promise<void> => {
  await screen.findByText('每日签到(0/1)');
  await act(async () => undefined);
};

it('shows each stall its own points, whichever answer comes last', async () => {
  const { currentPoints } = await loadPointsInfo(BUSY);
  Store.update(STATEKEYS.POINTS_CURRENT_INFO, null);
  addFault(sandbox.world, { on: 'level.get', delay: 1, times: 1 });
  const view = render(card(BUSY, 42));
  expect(screen.queryByText('0')).toBeNull();
  view.rerender(card(EMPTY, 52));
  await screen.findByText('0');
  await waitFor(() => expect(Store.get(STATEKEYS.POINTS_CURRENT_INFO)?.[BUSY]?.currentPoints).toBe(currentPoints));
  expect(screen.queryByText(String(currentPoints))).toBeNull();
  fireEvent.click(screen.getByText('档口积分'));
  expect(opened).toHaveBeenCalledWith('ROUTES_POINTS_HOME', { shopId: EMPTY });
});

it('keeps the newest points when an older answer comes later', async () => {
  addFault(sandbox.world, { on: 'level.get', delay: 1, times: 1 });
  let points = 2000;
  sandbox.answer(apiMap.points.getShopPointsInfo, () => {
    const info = { id: 1, shopID: BUSY, level: 8, accumulatedPoints: 4000, currentPoints: points };
    points -= 500;
    return info;
  });
  const [first, second] = [loadPointsInfo(BUSY), loadPointsInfo(BUSY)];
  const { currentPoints } = await second;
  await first;
  expect(Store.get(STATEKEYS.POINTS_CURRENT_INFO)?.[BUSY]?.currentPoints).toBe(currentPoints);
});

it('shows no number where the points could not be had, and finds them with the next pull', async () => {
  addFault(sandbox.world, { on: 'level.get', isDropped: true });
  const view = render(card(BUSY, 42));
  await screen.findByText('--');
  expect(failures).toHaveBeenCalled();
  clearFaults(sandbox.world);
  view.rerender(card(BUSY, 42, 1));
  await waitFor(() => expect(screen.queryByText('--')).toBeNull());
});

it('reminds owners on one site once a week in December that points end with the year', async () => {
  inLast(11, 30);
  const view = render(card(BUSY, 42));
  await screen.findByLabelText(/^档口积分 \d+/);
  expect(screen.queryByText(/清空/)).toBeNull();

  inLast(12, 1);
  view.rerender(card(BUSY, 48, 1));
  await screen.findByText(/^将于/);
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(screen.queryByText('立即兑换')).toBeNull();

  view.rerender(card(BUSY, 42, 2));
  fireEvent.click(await screen.findByText('立即兑换'));
  expect(opened).toHaveBeenCalledWith('ROUTES_POINTS_HOME', { shopId: BUSY });

  const loads = sandbox.countOf(apiMap.points.getShopPointsInfo);
  view.rerender(card(BUSY, 42, 3));
  await waitFor(() => expect(sandbox.countOf(apiMap.points.getShopPointsInfo)).toBe(loads + 1));
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(screen.queryByText('立即兑换')).toBeNull();

  inLast(12, 9);
  view.rerender(card(BUSY, 42, 4));
  await screen.findByText('立即兑换');
});

it('signs in once a day, though the answer gets lost and the button is tapped again', async () => {
  render(<Root />);
  const { currentPoints } = await loadPointsInfo(BUSY);
  addFault(sandbox.world, { on: 'sign.add', isCutOff: true, times: 1 });
  void showSignCard(BUSY);
  await openTasks();
  const button = screen.getByText('签到');
  for (let tap = 0; tap < 5; tap += 1) fireEvent.click(button);
  await screen.findByText('每日签到(1/1)');
  expect(screen.getByText('已签到').closest('[aria-disabled="true"]')).toBeTruthy();
  expect(sandbox.countOf(apiMap.points.sign)).toBe(1);
  expect(failures).not.toHaveBeenCalled();
  await waitFor(() => expect(Store.get(STATEKEYS.POINTS_CURRENT_INFO)?.[BUSY]?.currentPoints).toBe(currentPoints + 5));
});

it('says nothing about tasks that are not known, and lets them be asked for again', async () => {
  render(<Root />);
  addFault(sandbox.world, { on: 'today.task', isDropped: true });
  void showSignCard(BUSY);
  const retry = await screen.findByText('点击重试');
  expect(screen.queryByText('已签到')).toBeNull();
  clearFaults(sandbox.world);
  fireEvent.click(retry);
  await openTasks();
  fireEvent.click(screen.getAllByText('去分享')[1] as HTMLElement);
  await waitFor(() =>
    expect(opened).toHaveBeenCalledWith('ROUTES_SHOP_DETAIL', { id: BUSY, channel: 1, contentTab: 'good' }),
  );
});
