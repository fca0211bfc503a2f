import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { clock } from '@/tests/clock';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import { crowdText } from '../crowdText';
import LiveListScreen from '../LiveListScreen';
import { LiveRooms } from './LiveRooms';
import { startText } from './liveTimes';

const sandbox = startSandbox();
clock.hurry();
mockLayoutSize();
const to = vi.fn<typeof Navigator.to>();
beforeEach(() => {
  to.mockReset();
  vi.spyOn(Navigator, 'to').mockImplementation(to);
  Root.livePlayer = ({ id }) => `room ${id}`;
  return () => void (Root.livePlayer = null);
});

const open = () =>
  render(
    <Root>
      <LiveListScreen />
    </Root>,
  );

it.each([
  [null, '0'],
  [10000, '10000'],
  [10001, '1w'],
  [12345, '1.2w'],
  [99999, '9.9w'],
  [100000, '10w'],
])('writes %s people as %s', (count, text) => expect(crowdText(count)).toBe(text));

it('names the day only of rooms that begin on another one', () => {
  vi.setSystemTime('2026-12-24T10:00:00+08:00');
  const said = ['2026-12-24T20:00:00+08:00', '2027-01-24T20:00:00+08:00'].map((start) =>
    startText(Date.parse(start) / 1000),
  );
  expect(said).toEqual(['今日 20:00:00 开播', '01-24 20:00 开播']);
});

it('opens a room for those who are signed in, and tells of planned ones', async () => {
  signInAs(sandbox, 'buyer-full');
  open();
  fireEvent.click((await screen.findAllByRole('button', { name: /直播中/ }))[0] as HTMLElement);
  await screen.findByText('room 4201');
  const [planned] = await screen.findAllByRole('button', { name: /介绍$/ });
  fireEvent.click(planned as HTMLElement);
  await waitFor(() => expect(to).toHaveBeenCalledWith('ROUTES_LIVE_INTRO', expect.objectContaining({ id: 4203 })));
});

it('keeps the rooms and says so when none can be had anew', async () => {
  const rooms = new LiveRooms();
  await rooms.refresh();
  const { onAir, rows } = rooms.view;
  sandbox.answer(apiMap.live.getLiveList, refuse('直播服务忙'));
  expect(await rooms.refresh()).toBeUndefined();
  sandbox.answer(apiMap.live.getNearLiveList, refuse('直播服务忙'));
  expect((await rooms.refresh())?.msg).toBe('直播服务忙');
  expect([onAir?.length, rooms.view.onAir, rooms.view.rows]).toEqual([expect.any(Number), onAir, rows]);
});

it('shows what arrives, and says so where nothing does', async () => {
  const lists = [apiMap.live.getLiveList, apiMap.live.getNearLiveList] as const;
  sandbox.answer(lists[0], refuse('直播服务忙'));
  const { unmount } = open();
  await screen.findByText('即将开始');
  expect(screen.queryByText('精彩回放')).toBeNull();
  unmount();

  sandbox.answer(lists[1], refuse('直播服务忙'));
  open();
  const again = await screen.findByRole('button', { name: /重新加载|刷新试试/ });
  expect(screen.queryByText('暂无相关数据')).toBeNull();
  sandbox.answer(lists[0], () => ({ items: [], page: 1, pageSize: 20, pageCount: 0, total: 0 }));
  sandbox.answer(lists[1], () => []);
  fireEvent.click(again);
  await screen.findByText('暂无相关数据');
});
