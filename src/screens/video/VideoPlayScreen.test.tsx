import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { registerVideoList } from './list/videoLists';
import { VideoSearchResults } from './search/VideoSearchResults';
import VideoPlayScreen from './VideoPlayScreen';

startSandbox();
mockLayoutSize();

const HEIGHT = 812;
const STEP = 10;
const finger = [{ identifier: 0, pageX: 180, pageY: 400, force: 1 }];

const open = async (index: number, keyword = '裙') => {
  const videos = new VideoSearchResults(keyword);
  await videos.refresh();
  const close = registerVideoList('search', videos);
  const params = { index, videoFrom: 'search' } as const;
  render(
    <Root>
      <VideoPlayScreen route={{ key: 'a', name: 'ROUTES_VIDEO_PLAY_PAGE', params }} />
    </Root>,
  );
  /** Slowly, from the place of a page, by so many points. */
  const drag = async (page: number, way: number): Promise<void> => {
    const list = [...document.querySelectorAll('div')].find(({ style }) => Number.parseInt(style.height, 10) > HEIGHT)
      ?.parentElement as HTMLElement;
    // The last turn has come to its end.
    await act(() => vi.advanceTimersByTimeAsync(500));
    list.scrollTop = page * HEIGHT;
    fireEvent.scroll(list);
    fireEvent.touchStart(list, { touches: finger, changedTouches: finger });
    for (let moved = STEP; moved <= way; moved += STEP) {
      await act(() => vi.advanceTimersByTimeAsync(50));
      list.scrollTop = page * HEIGHT + moved;
      fireEvent.scroll(list);
    }
    fireEvent.touchEnd(list, { touches: [], changedTouches: finger });
  };
  const playing = () => [...document.querySelectorAll('video')].find(({ paused }) => !paused)?.src;
  return { videos, close, drag, playing };
};

it('begins with the tapped card, goes on through the list and asks for more at its end', async () => {
  const { videos, close, drag, playing } = await open(7);
  const addressOf = (place: number) => videos.view.rows[place]?.video_url?.replace('http:', 'https:');
  const loadMore = vi.spyOn(videos, 'loadMore');
  await waitFor(() => expect(playing()).toBe(addressOf(7)));
  expect(loadMore).not.toHaveBeenCalled();
  await drag(7, 100);
  expect(playing()).toBe(addressOf(7));
  await drag(7, 400);
  await waitFor(() => expect(playing()).toBe(addressOf(8)));
  expect(loadMore).toHaveBeenCalledOnce();
  await waitFor(() => expect(videos.view.rows.length).toBeGreaterThan(10));
  expect(screen.queryByText('暂无视频宝贝')).toBeNull();
  close();
});

it('says that the list has ended, and checks for more when the last video is pulled up', async () => {
  const { videos, close, drag } = await open(0, '4914#');
  const loadMore = vi.spyOn(videos, 'loadMore');
  await screen.findByText('没有更多视频了');
  await drag(0, 90);
  expect(loadMore).toHaveBeenCalledOnce();
  close();
});
