import { stateKey } from '../stateKey';

export const liveKeys = {
  /** A live room is open, full-screen or minimised: no other video starts by itself. */
  LIVE_ROOM_ON: stateKey<boolean>('live.room_on'),
};
