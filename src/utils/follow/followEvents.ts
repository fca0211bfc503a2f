import { createEvents } from '@/framework/events/createEvents';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** A follow or unfollow that the server has accepted. `type` is the part of the cache that it belongs to. */
export interface FollowEvent {
  type: string;
  data: { followState: boolean; goodsIDs?: number | number[]; shopIDs?: number | number[] };
}

const events = createEvents<{ follow: FollowEvent }>();

/** Notifies open lists of follows made elsewhere. Later subscribers don't get earlier events. */
export const eventSubject = {
  subscribe: (listener: (event: FollowEvent) => void) => ({ unsubscribe: events.on('follow', listener) }),
  next: (event: FollowEvent): void => events.emit('follow', event),
};

/** The cache must be up to date before, because lists read it when they are notified. */
export const updateFollowGoodsSubject = (followState: boolean, gids: number | number[]): void =>
  eventSubject.next({ type: STATEKEYS.USER_COLLECTS_GOODS, data: { followState, goodsIDs: gids } });

export const updateFollowShopSubject = (followState: boolean, sids: number | number[]): void =>
  eventSubject.next({ type: STATEKEYS.USER_COLLECTS_SHOPS, data: { followState, shopIDs: sids } });
