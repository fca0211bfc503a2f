import * as Theme from '@/components/theme/Theme';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import type { VideoProgress } from '@/platform/video';
import { isOffline } from './OfflineNotice';

/** The state that the rules are derived from. */
export const playKeys = [
  STATEKEYS.IS_CELLULAR_NETWORK,
  STATEKEYS.IS_NONE_NETWORK,
  STATEKEYS.VIDEO_PLAY_WITHOUT_WIFI,
  STATEKEYS.VIDEO_PLAY_NEXT_AUTO,
  STATEKEYS.PLAY_VIDEO_AUTO_IN_WIFI,
  STATEKEYS.VIDEO_PLAY_COMPATIBLE,
  STATEKEYS.LIVE_ROOM_ON,
];

export interface PlayRules {
  autoPlays: boolean;
  /** On mobile data without the user's consent nothing is loaded. */
  needsDataConsent: boolean;
  isOffline: boolean;
  /** The next video plays after the current one, which is repeated otherwise. */
  playsNext: boolean;
  playVideoCompatible: boolean;
}

/** How videos play by the user's settings and on this network. `hasMoved`: the user has left the first video. */
export const readPlayRules = (hasMoved: boolean): PlayRules => {
  // While a live room is open, no other video starts by itself.
  const isAlone = !Store.get(STATEKEYS.LIVE_ROOM_ON);
  const playsNext = isAlone && (Store.get(STATEKEYS.VIDEO_PLAY_NEXT_AUTO) ?? false);
  const autoPlaysOnWifi = isAlone && (Store.get(STATEKEYS.PLAY_VIDEO_AUTO_IN_WIFI) ?? true);
  return {
    autoPlays: autoPlaysOnWifi || (playsNext && hasMoved),
    needsDataConsent:
      Store.get(STATEKEYS.IS_CELLULAR_NETWORK) === true && !Store.get(STATEKEYS.VIDEO_PLAY_WITHOUT_WIFI),
    isOffline: isOffline(),
    playsNext,
    playVideoCompatible: !Theme.isIOS && Store.get(STATEKEYS.VIDEO_PLAY_COMPATIBLE) === true,
  };
};

/** Seconds that the current video must have buffered before others may load. */
const MIN_BUFFER = 10;

export const isBuffered = ({ currentTime, playableDuration, seekableDuration }: VideoProgress): boolean =>
  playableDuration >= Math.min(currentTime + MIN_BUFFER, seekableDuration - 0.5);
