import { stateKey } from '../stateKey';

export const liveKeys = {
  /** A live room is open, large or small: no other video starts by itself. */
  LIVE_ROOM_ON: stateKey<boolean>('live.room_on'),
};
