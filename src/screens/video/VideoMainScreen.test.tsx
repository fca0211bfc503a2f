import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { giveRoom } from '../../../tests/giveRoom';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { Root } from '../../components/overlay/Root';
import { apiMap } from '../../framework/api/apiMap';
import { Navigator } from '../../framework/navigation/Navigator';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { clearUserData } from '../../utils/user/clearUserData';
import VideoMainScreen from './VideoMainScreen';

const sandbox = startSandbox();
giveRoom();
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
const films = () => [...document.querySelectorAll('video')];
const tap = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));
const openFollowed = async () => {
  await waitFor(() => expect(films().some(({ paused }) => !paused)).toBe(true));
  fireEvent.click(screen.getByRole('tab', { name: '关注' }));
  await waitFor(() => expect(screen.getByRole('tab', { selected: true }).innerText).toBe('关注'));
};

it('lets a guest choose categories, and shows their videos after the login', async () => {
  open();
  await openFollowed();
  expect(films().every(({ paused }) => paused)).toBe(true);
  await screen.findByText('快去关注您现感兴趣的类目吧');

  act(() => void signInAs(sandbox, 'buyer-full'));
  await screen.findByText('更换类目');
  await waitFor(() => expect(screen.getAllByText(/^¥/).length).toBeGreaterThan(4));

  act(clearUserData);
  await screen.findByText('快去关注您现感兴趣的类目吧');
  expect(screen.queryByText('更换类目')).toBeNull();
});

it('shows recommended videos where the followed categories have none', async () => {
  signInAs(sandbox, 'buyer-full');
  sandbox.answer(apiMap.video.getFollowVideoList, () => ({ productList: [] }));
  open();
  await openFollowed();
  await screen.findByText('您关注的类目下暂无更多视频宝贝');
  const [, card] = await screen.findAllByLabelText(/更多|展开/).catch(() => screen.findAllByText(/^¥/));
  expect(card).toBeTruthy();
});

it('plays on mobile data only for those who want that', async () => {
  Store.update(STATEKEYS.IS_CELLULAR_NETWORK, true);
  open();
  await screen.findByText(/正在使用移动网络/);
  expect(films()).toEqual([]);
  await tap('播放');
  await waitFor(() => expect(films().filter(({ paused }) => !paused).length).toBe(1));
  expect(Store.get(STATEKEYS.VIDEO_PLAY_WITHOUT_WIFI)).toBe(true);
});
