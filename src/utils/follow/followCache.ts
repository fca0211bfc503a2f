import type { StateKey } from '../../framework/store/stateKey';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

export type Id = number | string;

const toTexts = (ids: Id | Id[] | undefined): string[] => (Array.isArray(ids) ? ids : ids ? [ids] : []).map(String);

/** Updates the phone's copy of what the user follows, from which buttons read their state without a request. */
const updateCache =
  (key: StateKey<string[]>) =>
  (isFollowed: boolean, ids?: Id | Id[]): void => {
    try {
      const followed = new Set(Store.get(key));
      for (const id of toTexts(ids)) {
        if (isFollowed) followed.add(id);
        else followed.delete(id);
      }
      Store.update(key, [...followed]);
    } catch (error) {
      console.error('关注缓存更新失败', error);
    }
  };

export const updateFollowGoodsCache = updateCache(STATEKEYS.USER_COLLECTS_GOODS);

export const updateFollowShopsCache = updateCache(STATEKEYS.USER_COLLECTS_SHOPS);
