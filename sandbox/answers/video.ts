/*
 * Serves the video feeds, the search with its suggestions, likes, the record of watched videos and
 * reports of lost files. The three lists select goods in their own way and then all pass through
 * `videosOf`, which pages and shapes them. What `getPlayedVideo` records decides the order of the
 * next feed. Methods that act on a single video for a like go through `videoOf`, which refuses
 * goods without one.
 */
import { isVideoLiked, likeVideo, unlikeVideo } from '../world/videos/videoLikes';
import { videoFileAt } from '../world/videos/videoFiles';
import { followedCategories } from '../world/videos/followedCategories';
import { searchVideos, unseenFirst } from '../world/videos/searchVideos';
import { findGoods, type Goods } from '../world/goods/goods';
import { goodsVideo } from '../world/goods/goodsVideos';
import { suggestGoods } from '../world/goods/suggestGoods';
import { pageOf, type PageQuery } from '../world/paging';
import { recordWatched, watchedVideos } from '../world/watchedVideos';
import type { World } from '../world/World';
import { refuse } from '../world/refuse';
import { signedIn, type Answers, type Caller } from './answer';
import { videoGoods } from './shapes/videoGoods';

/**
 * Sent along with the refusal, so that the app can tell a repeated like from other errors.
 */
const ALREADY_LIKED = 900600;
const PAGE_SIZE = 10;
const SUGGESTIONS = 10;
/** Suggestions are requested without a site: the largest one is used. */
const LARGEST_SITE = 42;

const videosOf = (world: World, videos: readonly Goods[], page: PageQuery['page'], { user }: Caller) => {
  // The app expects the rows under `productList`; the other paging fields pass through as they
  // are.
  const { items, ...paging } = pageOf(videos, { page, pageSize: PAGE_SIZE }, (goods) => videoGoods(world, goods, user));
  return { productList: items, ...paging };
};

const videoOf = (world: World, gid: number): Goods => {
  const goods = findGoods(world, gid);
  // Covers unknown goods as well as goods without a video. The return below relies on `refuse` not
  // coming back.
  if (!goods?.hasVideo) refuse('视频不存在');
  return goods;
};

export const video: Answers<'video'> = {
  getNewVideoGoodsList: (world, { siteId, page, lastTime, startTime, uniqueId = '' }, caller) => {
    // A missing or zero `lastTime` means now. The lower limit is exclusive: a video created
    // exactly at `startTime` is left out.
    const until = Number(lastTime) || world.clock.now();
    const videos = searchVideos(world, { siteId: Number(siteId), lastNewTimeLte: until }).filter(
      ({ created }) => created > (Number(startTime) || 0),
    );
    // Watched videos are looked up by user if there is one, otherwise by device, just as
    // `getPlayedVideo` records them. `until` is passed on so that pages requested with the same
    // `lastTime` fit together.
    return videosOf(world, unseenFirst(world, videos, caller.user ?? uniqueId, until), page, caller);
  },
  getFollowVideoList: (world, { siteId, page }, caller) => {
    const cateIds = followedCategories(world, signedIn(caller)).map(({ id }) => String(id));
    // An empty list of categories would find all videos.
    return videosOf(
      world,
      cateIds.length > 0 ? searchVideos(world, { siteId: Number(siteId), cateIds }) : [],
      page,
      caller,
    );
  },
  getVidepGoodSearchResult: (world, { siteId, so = '', page }, caller) =>
    videosOf(world, searchVideos(world, { siteId: Number(siteId), keyword: so }), page, caller),
  // Words that find no video are dropped before the list is cut, so that they don't take up any of
  // the ten places.
  getSearchSuggest: (world, { keyword = '' }) =>
    suggestGoods(world, LARGEST_SITE, keyword)
      .filter((word) => searchVideos(world, { siteId: LARGEST_SITE, keyword: word }).length > 0)
      .slice(0, SUGGESTIONS)
      .map((word) => ({ keyword: word })),

  postVideoLike: (world, { goodsId }, caller) => {
    const [goods, user] = [videoOf(world, goodsId), signedIn(caller)];
    // The check has to come before `likeVideo`, so that a second like is refused and not counted.
    if (isVideoLiked(world, goods, user)) refuse('您已经点过赞了', ALREADY_LIKED);
    likeVideo(world, goods, user);
  },
  postVideoUnlike: (world, { goodsId }, caller) => unlikeVideo(world, videoOf(world, goodsId), signedIn(caller)),

  /** Statistics, which the sandbox ignores. */
  postActionRecord: () => undefined,
  getPlayedVideo: (world, { goodsId, uniqueId = '' }, caller) =>
    recordWatched(world, caller.user ?? uniqueId, [Number(goodsId)]),
  // Adds what was watched on the device to the signed-in user's record, so that the feed takes it
  // into account after a sign-in too.
  getSyncPlayedVideo: (world, { uniqueId = '' }, caller) =>
    recordWatched(world, signedIn(caller), watchedVideos(world, uniqueId).keys()),
  /** Only counts if the file is really missing. */
  postInvalidGoods: (world, { goodsId }) => {
    const goods = findGoods(world, goodsId);
    // Clearing the flag makes `videoOf` refuse the goods from now on. Unknown goods and videos
    // whose file exists are passed over without an error.
    if (goods?.hasVideo && !videoFileAt(world, goodsVideo(goods))) goods.hasVideo = false;
  },
};
