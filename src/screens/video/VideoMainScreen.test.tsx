import { act, createEvent, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { expireSessions } from '@/sandbox/world/sessions';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { clock } from '@/tests/clock';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Request } from '@/framework/session/Request';
import { clearUserData } from '@/utils/user/clearUserData';
import { updateUserFavouriteCate } from './categories/cates';
import VideoMainScreen from './VideoMainScreen';

const sandbox = startSandbox();
clock.hurry();
mockLayoutSize();
const to = vi.fn<typeof Navigator.to>();
beforeEach(() => {
  to.mockReset();
  vi.spyOn(Navigator, 'to').mockImplementation(to);
});

const open = () =>
  render(
    <Root>
      <VideoMainScreen />
    </Root>,
  );
const videos = () => [...document.querySelectorAll('video')];
const playing = () => videos().filter(({ paused }) => !paused).length;
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
const tap = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));
const openFollowed = async () => {
  await waitFor(() => expect(playing()).toBe(1));
  fireEvent.click(screen.getByRole('tab', { name: '关注' }));
  await waitFor(() => expect(screen.getByRole('tab', { selected: true }).innerText).toBe('关注'));
};
/** Level over the video, by way of these places. */
const swipe = (...places: number[]): void => {
  const [video] = videos();
  let timeStamp = 0;
  const send = (type: 'mouseDown' | 'mouseMove' | 'mouseUp', x = 0): void => {
    const event = createEvent[type](video as HTMLElement, { buttons: 1 });
    timeStamp += 100;
    const values = Object.entries({ pageX: x, pageY: 300, timeStamp }).map(([name, value]) => [name, { value }]);
    fireEvent(video as HTMLElement, Object.defineProperties(event, Object.fromEntries(values)));
  };
  send('mouseDown', places[0]);
  for (const x of places) send('mouseMove', x);
  send('mouseUp', places.at(-1));
};
const pullDown = (): void => {
  fireEvent.pointerDown(videos()[0] as HTMLElement, { isPrimary: true, clientX: 0, clientY: 0 });
  for (const clientY of [20, 80, 200]) fireEvent.pointerMove(window, { clientX: 0, clientY });
  fireEvent.pointerUp(window);
};

it('lets a guest choose categories, and shows their videos after the login', async () => {
  open();
  await openFollowed();
  expect(videos().every(({ paused }) => paused)).toBe(true);
  await screen.findByText('快去关注您现感兴趣的类目吧');

  act(() => void signInAs(sandbox, 'buyer-full'));
  await screen.findByText('更换类目');
  await waitFor(() => expect(screen.getAllByText(/^¥/).length).toBeGreaterThan(4));

  act(clearUserData);
  await screen.findByText('快去关注您现感兴趣的类目吧');
  expect(screen.queryByText('更换类目')).toBeNull();
});

it('lets who was signed out by the platform choose categories, and shows the followed videos after the next login', async () => {
  signInAs(sandbox, 'buyer-full');
  await updateUserFavouriteCate();
  expireSessions(sandbox.world, false);
  Object.assign(Request.iSession ?? {}, { expired: 1 });
  open();
  await openFollowed();
  await screen.findByText('快去关注您现感兴趣的类目吧');
  expect(sandbox.countOf(apiMap.video.getFollowVideoList)).toBe(0);
  act(() => void signInAs(sandbox, 'buyer-full'));
  await screen.findByText('更换类目');
});

it('shows recommended videos where the followed categories have none', async () => {
  signInAs(sandbox, 'buyer-full');
  sandbox.answer(apiMap.video.getFollowVideoList, () => ({ productList: [] }));
  const { data } = await ApiClient.video.getNewVideoGoodsList({ siteId: 42, page: 1, lastTime: 0, uniqueId: '' });
  // Every view is as high as the window here: the list would never have enough.
  sandbox.answer(apiMap.video.getNewVideoGoodsList, ({ page }) =>
    Number(page) === 1 ? data : { productList: [], total: 0 },
  );
  open();
  await openFollowed();
  await screen.findByText('您关注的类目下暂无更多视频宝贝');
  await screen.findAllByText(/^¥/);
});

it('leads to the stall after a swipe that began the other way, and to the followed videos after that', async () => {
  open();
  await waitFor(() => expect(playing()).toBe(1));
  swipe(200, 220, 240, 100, 10);
  expect(to.mock.calls.map(([route]) => route)).toEqual(['ROUTES_SHOP_DETAIL']);
  await pass(500);
  expect(playing()).toBe(0);
  fireEvent.click(screen.getByRole('tab', { name: '推荐' }));
  await pass(500);
  expect(playing()).toBe(0);
  fireEvent.click(screen.getByRole('tab', { name: '关注' }));
  await waitFor(() => expect(screen.getByRole('tab', { selected: true }).innerText).toBe('关注'));
});

it('plays nothing out of sight when a refresh has ended', async () => {
  open();
  await waitFor(() => expect(playing()).toBe(1));
  const lists = () => sandbox.countOf(apiMap.video.getNewVideoGoodsList);
  expect(lists()).toBe(1);
  addFault(sandbox.world, { on: 'goodsvideo.goods.list', delay: 3, times: 1 });
  pullDown();
  await waitFor(() => expect(lists()).toBe(2));
  await openFollowed();
  await pass(4000);
  expect(playing()).toBe(0);
});

it.each([
  ['by itself otherwise', true],
  ['never by itself', false],
])('plays on mobile data only for those who want that: %s', async (_name, startsByItself) => {
  Store.update(STATEKEYS.PLAY_VIDEO_AUTO_IN_WIFI, startsByItself);
  Store.update(STATEKEYS.IS_CELLULAR_NETWORK, true);
  open();
  await screen.findByText(/正在使用移动网络/);
  expect(videos()).toEqual([]);
  await tap('播放');
  await waitFor(() => expect(playing()).toBe(1));
  expect(Store.get(STATEKEYS.VIDEO_PLAY_WITHOUT_WIFI)).toBe(true);
});
