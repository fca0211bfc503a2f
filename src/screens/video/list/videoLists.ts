import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { eventSubject } from '@/utils/follow/followEvents';
import type { VideoList } from './VideoPages';

export type VideoSource = ParamsOf<'ROUTES_VIDEO_PLAY_PAGE'>['videoFrom'];

const lists = new Map<VideoSource, VideoList>();

/** Keeps the favourite marks up to date when they change on a goods page. */
const syncFavourites = (videos: VideoList): (() => void) =>
  eventSubject.subscribe(({ type, data: { followState, goodsIDs = [] } }) => {
    if (type !== STATEKEYS.USER_COLLECTS_GOODS) return;
    const gids = [goodsIDs].flat().map(String);
    videos.updateRows((rows) =>
      rows.map((row) => (gids.includes(String(row.gid)) ? { ...row, favourite_status: followState ? 1 : 0 } : row)),
    );
  }).unsubscribe;

/** Makes a list on the screen available to the player. Returns the function that removes it. */
export const registerVideoList = (source: VideoSource, videos: VideoList): (() => void) => {
  lists.set(source, videos);
  const stop = syncFavourites(videos);
  return () => {
    stop();
    if (lists.get(source) === videos) lists.delete(source);
  };
};

export const openVideoLists = (): VideoList[] => [...lists.values()];

export const findVideoList = (source: VideoSource | undefined): VideoList | undefined => source && lists.get(source);
