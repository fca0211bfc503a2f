import { render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { expect, it } from 'vitest';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { RecommendedVideos } from './RecommendedVideos';
import { VideoNewPage } from './VideoNewPage';

const sandbox = startSandbox();
mockLayoutSize();

const video = (gid: number, kind: string) => ({
  gid,
  item_title: `第${gid}件`,
  video_url: `https://a.com/${gid}.${kind}`,
});

/** A site with so few videos, one on each page: this is what their files are. */
const open = (...kinds: string[]): RecommendedVideos => {
  sandbox.answer(apiMap.video.getNewVideoGoodsList, ({ page, startTime }) => {
    const kind = startTime ? undefined : kinds[Number(page) - 1];
    return { productList: kind ? [video(Number(page), kind)] : [], total: kinds.length } as never;
  });
  const videos = new RecommendedVideos();
  const nothing = (): void => undefined;
  render(<VideoNewPage videos={videos} isFocus pager={createRef()} onAnimate={nothing} onLoaded={nothing} />);
  return videos;
};

it('says after the only video that nothing follows, after a refresh, too', async () => {
  const videos = open('mp4');
  await screen.findByText('没有更多视频了');
  await videos.refresh();
  expect(videos.view.isAllLoaded).toBe(false);
  await waitFor(() => expect(videos.view.isAllLoaded).toBe(true));
});

it.each([
  ['first', ['jpg', 'jpg', 'mp4'], '第3件'],
  ['second', ['mp4', 'jpg', 'mp4'], '第3件'],
  ['only', ['jpg'], '暂无视频宝贝'],
])('goes on where the %s page has nothing that can be played', async (_name, kinds, words) => {
  open(...kinds);
  await screen.findByText(new RegExp(words));
});
