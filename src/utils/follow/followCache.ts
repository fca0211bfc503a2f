import type { StateKey } from '@/framework/store/stateKey';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { monotonicNow } from '@/platform/monotonicClock';
import { isFollowPending } from './requestFollow';

export type Id = number | string;

const toTexts = (ids: Id | Id[] | undefined): string[] => (Array.isArray(ids) ? ids : ids ? [ids] : []).map(String);

type Follows = StateKey<string[]>;

/** When people have last followed or unfollowed something here. */
const pressedAt = new Map<string, number>();

/** The `name` of its `requestFollow`. */
export const followName = (key: Follows, id: Id): string => `${key} ${id}`;

/** An answer to a request of that moment may be older than this follow. */
export const isPressedSince = (key: Follows, id: string, askedAt: number): boolean => {
  const name = followName(key, id);
  return isFollowPending(name) || (pressedAt.get(name) ?? -Infinity) >= askedAt;
};

/** Updates the phone's copy of what the user follows, from which buttons read their state without a request. */
const updateCache =
  (key: Follows) =>
  (isFollowed: boolean, ids?: Id | Id[]): void => {
    try {
      const followed = new Set(Store.get(key));
      for (const id of toTexts(ids)) {
        pressedAt.set(followName(key, id), monotonicNow());
        if (isFollowed) followed.add(id);
        else followed.delete(id);
      }
      Store.update(key, [...followed]);
    } catch (error) {
      console.error('关注缓存更新失败', error);
    }
  };

/** Adds what an answer names as followed, unless people have unfollowed it since `askedAt`, a `monotonicNow()`. */
export const addFollows = (key: Follows, ids: readonly Id[], askedAt: number): void => {
  const known = new Set(Store.get(key));
  const added = ids.map(String).filter((id) => !known.has(id) && !isPressedSince(key, id, askedAt));
  if (added.length > 0) Store.update(key, [...known, ...new Set(added)]);
};

/** Replaces the copy by the platform's list, but for what people have followed or unfollowed since `askedAt`. */
export const replaceFollows = (key: Follows, ids: readonly Id[], askedAt: number): void => {
  const isPressed = (id: string): boolean => isPressedSince(key, id, askedAt);
  const listed = ids.map(String).filter((id) => !isPressed(id));
  Store.update(key, [...listed, ...(Store.get(key) ?? []).filter(isPressed)]);
};

/** Every card in sight asks after each write to the Store, and some people follow thousands. */
const lookUp = (key: Follows): ((id?: Id) => boolean) => {
  let stored: unknown;
  let followed: ReadonlySet<string> = new Set();
  return (id) => {
    const latest = Store.getStored(key);
    if (latest !== stored) followed = new Set(Store.get(key));
    stored = latest;
    return Boolean(id) && followed.has(String(id));
  };
};

export const isGoodsFollowed = lookUp(STATEKEYS.USER_COLLECTS_GOODS);

export const isShopFollowed = lookUp(STATEKEYS.USER_COLLECTS_SHOPS);

export const updateFollowGoodsCache = updateCache(STATEKEYS.USER_COLLECTS_GOODS);

export const updateFollowShopsCache = updateCache(STATEKEYS.USER_COLLECTS_SHOPS);
