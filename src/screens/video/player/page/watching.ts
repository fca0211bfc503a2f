import { ApiClient } from '@/framework/api/ApiClient';
import type { VideoGoods } from '@/framework/api/records/video';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import type { VideoProgress } from '@/platform/video';

/** Seconds. */
const LONG_WATCH = 10;
const NEAR_END = 5;

/** The goods are offered after ten seconds, and just before the end of shorter videos. */
export const shouldOfferGoods = ({ currentTime, seekableDuration }: VideoProgress): boolean =>
  currentTime > LONG_WATCH || seekableDuration - currentTime <= NEAR_END;

const reported = new Set<VideoGoods['gid']>();

/** Tells the platform once that a video was watched, so that it recommends others. */
export const reportWatched = ({ gid }: VideoGoods, currentTime = LONG_WATCH): void => {
  if (currentTime < LONG_WATCH || reported.has(gid)) return;
  reported.add(gid);
  const watched = { goodsId: gid, uniqueId: Store.get(STATEKEYS.UNIQUE_ID) ?? '' };
  ApiClient.video
    .getPlayedVideo(watched, { disableRetry: true, isGotoLogin: false })
    .catch((error: unknown) => console.log('观看记录未上报', error));
};
