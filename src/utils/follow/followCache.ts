import type { StateKey } from '../../framework/store/stateKey';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

export type Id = number | string;

const toTexts = (ids: Id | Id[] | undefined): string[] => (Array.isArray(ids) ? ids : ids ? [ids] : []).map(String);

interface Change {
  key: StateKey<string[]>;
  isFollowed: boolean;
  ids: readonly string[];
}

const applyChange = (followed: Set<string>, { isFollowed, ids }: Change): void => {
  for (const id of ids) {
    if (isFollowed) followed.add(id);
    else followed.delete(id);
  }
};

/** For each list that is on its way, what has changed since it was asked for. */
const changesMeanwhile = new Set<Change[]>();

/** Updates the phone's copy of what the user follows, from which buttons read their state without a request. */
const updateCache =
  (key: StateKey<string[]>) =>
  (isFollowed: boolean, ids?: Id | Id[]): void => {
    try {
      const change = { key, isFollowed, ids: toTexts(ids) };
      for (const changes of changesMeanwhile) changes.push(change);
      const followed = new Set(Store.get(key));
      applyChange(followed, change);
      Store.update(key, [...followed]);
    } catch (error) {
      console.error('关注缓存更新失败', error);
    }
  };

/** Replaces the copy by the platform's list, which may be older than what the user has just followed or unfollowed. */
export const reloadFollows = async (key: StateKey<string[]>, load: () => Promise<readonly Id[]>): Promise<void> => {
  const changes: Change[] = [];
  changesMeanwhile.add(changes);
  try {
    const followed = new Set((await load()).map(String));
    for (const change of changes) if (change.key === key) applyChange(followed, change);
    Store.update(key, [...followed]);
  } finally {
    changesMeanwhile.delete(changes);
  }
};

/** Every card in sight asks after each write to the Store, and some people follow thousands. */
const lookUp = (key: StateKey<string[]>): ((id?: Id) => boolean) => {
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
