/*
 * Tests the video feed, likes, followed categories, suggestions and reports of lost files through
 * `ApiClient` and plain fetches. The order of the feed depends on what was watched and on the time
 * in the request, so the cases control both, the latter through the sandbox's clock.
 */
import { expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import type { VideoGoods } from '@/framework/api/records/video';
import { signInAs } from '../../tests/sandbox/signInAs';
import { startSandbox } from '../../tests/sandbox/startSandbox';
import { beginScenario } from '../scenarios';

const sandbox = startSandbox();
const siteId = 42;

/**
 * The default time is read anew at each call. Cases that need a steady order over several pages
 * pass one fixed `lastTime`.
 */
const feed = async (page = 1, lastTime = sandbox.world.clock.now()): Promise<VideoGoods[]> =>
  (await ApiClient.video.getNewVideoGoodsList({ siteId, page, lastTime, uniqueId: 'phone' })).data.productList;

const gidsOf = (videos: readonly VideoGoods[]): number[] => videos.map(({ gid }) => gid);

it('gives pages of videos that can be played in parts, each with an address of its own', async () => {
  const videos = (await Promise.all([1, 2, 3, 4].map((page) => feed(page)))).flat();
  // Four pages of ten videos, none sharing an address with another.
  expect(new Set(videos.map(({ video_url }) => video_url)).size).toBe(40);
  // Both ends of a byte range are included, so 0-99 means 100 bytes, and status 206 marks a
  // partial answer.
  const part = await fetch(String(videos[0]?.video_url), { headers: { range: 'bytes=0-99' } });
  expect([part.status, (await part.arrayBuffer()).byteLength]).toEqual([206, 100]);
  expect(await feed(999)).toEqual([]);
});

it('puts what was watched last the next time, and moves nothing in between', async () => {
  // Kept for both pages and for the repeated request below, so that they all ask for the same
  // state of the feed.
  const since = sandbox.world.clock.now();
  const [first, second] = [await feed(1, since), await feed(2, since)];
  for (const goodsId of gidsOf(first)) await ApiClient.video.getPlayedVideo({ goodsId, uniqueId: 'phone' });
  // The first page has been watched by now, yet with the old time the second page must not move
  // up.
  expect(gidsOf(await feed(2, since))).toEqual(gidsOf(second));
  // Puts the next request later than the watching. The watched videos then go to the end, and the
  // former second page becomes the first.
  sandbox.world.clock.advance(5);
  expect(gidsOf(await feed())).toEqual(gidsOf(second));
});

it('counts a like once and says when there was one already', async () => {
  signInAs(sandbox, 'buyer-full');
  const userId = 1;
  // Has to be one without a like from this user, or the first like below would already be refused.
  const video = (await feed()).find(({ video_like_status }) => video_like_status === 0);
  const goodsId = Number(video?.gid);
  const likes = async () => (await feed()).find(({ gid }) => gid === goodsId)?.video_like_num;
  await ApiClient.video.postVideoLike({ userId, goodsId });
  await expect(ApiClient.video.postVideoLike({ userId, goodsId })).rejects.toMatchObject({ code: 900600 });
  // Just one more, although two likes were sent: the refused one must not count.
  expect(await likes()).toBe(Number(video?.video_like_num) + 1);
  await ApiClient.video.postVideoUnlike({ goodsId });
  expect(await likes()).toBe(video?.video_like_num);
});

it('shows the videos of the followed categories, and none without one', async () => {
  signInAs(sandbox, 'buyer-full');
  const format = { resp_format: 'standard' } as const;
  const followed = (await ApiClient.vip.getFavouriteCateList(format)).data.items;
  const [kept, ...others] = followed;
  // Leaves a single followed category, so that the case can test the feed with one and then with
  // none.
  for (const { cate_id } of others) await ApiClient.vip.postDeleteFavouriteCate({ ...format, cate_id });
  const videos = async () => (await ApiClient.video.getFollowVideoList({ siteId, page: 1 })).data.productList;
  expect((await videos()).length).toBeGreaterThan(0);

  const rows = (await ApiClient.vip.getCateList({ ...format, parent_id: 0, first_site_id: 0 })).data.items;
  // The list of all categories must mark the same one as followed.
  expect(rows.filter(({ is_follow }) => is_follow).map(({ classify_id }) => classify_id)).toEqual([kept?.cate_id]);
  const left = await ApiClient.vip.postDeleteFavouriteCate({ ...format, cate_id: Number(kept?.cate_id) });
  expect([left.data.items, await videos()]).toEqual([[], []]);
});

it('finds videos for every word that it suggests', async () => {
  const words = (await ApiClient.video.getSearchSuggest({ keyword: '裙' })).data;
  expect(words.length).toBeGreaterThan(2);
  for (const { keyword } of words) {
    // The keyword is also the message of the assertion below, so a failure names the word that
    // found nothing.
    const { data } = await ApiClient.video.getVidepGoodSearchResult({ siteId, so: keyword, page: 1 });
    expect(data.productList.length, keyword).toBeGreaterThan(0);
  }
});

it('forgets a video whose file is gone once somebody has said so', async () => {
  beginScenario(sandbox.world, 'lost-videos');
  const videos = await feed();
  const answers = await Promise.all(videos.map(({ video_url }) => fetch(video_url)));
  // `Promise.all` keeps the order of its input, so the answer at an index belongs to the video at
  // that index.
  const gone = videos.filter((_video, index) => answers[index]?.status === 404);
  // Some files have to be missing and some present, or the comparison at the end would prove
  // nothing.
  expect(gone.length).toBeGreaterThan(0);
  expect(gone.length).toBeLessThan(videos.length);
  // Reports every video, including those that play, to show that a report alone removes nothing.
  for (const { gid } of videos) await ApiClient.video.postInvalidGoods({ goodsId: gid });
  const next = gidsOf(await feed());
  // Looks only at the videos of the first request, since others may have moved up into the free
  // places.
  expect(gidsOf(videos).filter((gid) => next.includes(gid))).toEqual(
    gidsOf(videos.filter((video) => !gone.includes(video))),
  );
});
