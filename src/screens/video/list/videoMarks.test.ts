import { expect, it, vi } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { Toast } from '@/components/overlay/Toast';
import { apiMap } from '@/framework/api/apiMap';
import type { VideoGoods } from '@/framework/api/records/video';
import { VideoSearchResults } from '../search/VideoSearchResults';
import { registerVideoList } from './videoLists';
import { collect, like } from './videoMarks';

const sandbox = startSandbox();

const open = async () => {
  signInAs(sandbox, 'buyer-full');
  const videos = new VideoSearchResults('裙');
  await videos.refresh();
  const plain = ({ video_like_status, favourite_status }: VideoGoods) => !video_like_status && !favourite_status;
  const { gid } = videos.view.rows.find(plain) ?? {};
  const video = () => videos.view.rows.find((row) => row.gid === gid) as VideoGoods;
  const sent: string[] = [];
  const answer = (fail?: () => never) => {
    sandbox.answer(apiMap.video.postVideoLike, () => {
      sent.push('like');
      fail?.();
    });
    sandbox.answer(apiMap.video.postVideoUnlike, () => void sent.push('unlike'));
  };
  answer();
  const tap = (mark = like) => mark.set(videos, video(), !mark.isSet(video()));
  return { videos, video, sent, answer, tap };
};

const rest = () => vi.advanceTimersByTimeAsync(1500);

it('counts a like at once and sends only the last of several taps', async () => {
  const { video, sent, tap } = await open();
  const likes = video().video_like_num;
  tap();
  expect([like.isSet(video()), video().video_like_num]).toEqual([true, likes + 1]);
  tap();
  await rest();
  expect([sent, video().video_like_num]).toEqual([[], likes]);
  [1, 2, 3].forEach(() => tap());
  await rest();
  expect([sent, like.isSet(video())]).toEqual([['like'], true]);
  tap();
  await rest();
  expect([sent, video().video_like_num]).toEqual([['like', 'unlike'], likes]);
});

it('reverts a refused like and says why, but not one that the server already had', async () => {
  const fail = vi.spyOn(Toast, 'fail').mockReturnValue();
  const { video, answer, tap } = await open();
  const likes = video().video_like_num;
  answer(refuse('操作太频繁'));
  tap();
  await rest();
  expect([like.isSet(video()), video().video_like_num, fail.mock.calls]).toEqual([false, likes, [['操作太频繁']]]);
  answer(refuse('您已经点过赞了', 900600));
  tap();
  await rest();
  expect([like.isSet(video()), fail.mock.calls.length]).toEqual([true, 1]);
});

it('keeps a like while the list is read again', async () => {
  const { videos, video, tap } = await open();
  const likes = video().video_like_num;
  tap();
  await videos.refresh();
  await rest();
  expect([like.isSet(video()), video().video_like_num]).toEqual([true, likes + 1]);
});

it('keeps a collected video among the followed goods', async () => {
  const { video, videos, tap } = await open();
  tap(collect);
  await rest();
  await videos.refresh();
  expect(collect.isSet(video())).toBe(true);
});

it('shows a like in every open list that has the video', async () => {
  const { video, tap } = await open();
  const other = new VideoSearchResults('裙');
  await other.refresh();
  const close = registerVideoList('search', other);
  tap();
  close();
  expect(other.view.rows.find(({ gid }) => gid === video().gid)).toEqual(video());
});
