import { beforeEach, expect, it } from 'vitest';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { monotonicNow } from '@/platform/monotonicClock';
import {
  addFollows,
  followName,
  isShopFollowed,
  replaceFollows,
  updateFollowGoodsCache,
  updateFollowShopsCache,
  type Id,
} from './followCache';
import { eventSubject, updateFollowGoodsSubject, updateFollowShopSubject, type FollowEvent } from './followEvents';
import { requestFollow } from './requestFollow';

beforeEach(() => {
  new Store({ state: { user: {} } });
});

it.each([
  [true, 5, ['1', '5']],
  [true, [5, '6', 5, 1], ['1', '5', '6']],
  [true, undefined, ['1']],
  [true, 0, ['1']],
  [false, 1, []],
  [false, ['1', 2], []],
  [false, '9', ['1']],
] as [boolean, Id | Id[] | undefined, string[]][])('follow %j of %j leaves %j', (isFollowed, ids, followed) => {
  updateFollowShopsCache(true, 1);
  updateFollowShopsCache(isFollowed, ids);
  expect(Store.get(STATEKEYS.USER_COLLECTS_SHOPS)).toEqual(followed);
  expect(['1', 5, 6, undefined].filter(isShopFollowed).map(String)).toEqual(followed);
});

it('late answers take back nothing that was pressed meanwhile', () => {
  const key = STATEKEYS.USER_COLLECTS_GOODS;
  Store.update(key, ['1', '2']);
  const askedAt = monotonicNow();
  updateFollowGoodsCache(false, 1);
  updateFollowGoodsCache(true, 3);
  updateFollowShopsCache(true, 4);
  replaceFollows(key, [1, 2, 4], askedAt);
  expect(Store.get(key)).toEqual(['2', '4', '3']);
  addFollows(key, [1, 5], askedAt);
  expect(Store.get(key)).toEqual(['2', '4', '3', '5']);
  // Another phone has unfollowed most of them since.
  replaceFollows(key, [1], Infinity);
  expect(Store.get(key)).toEqual(['1']);
});

it('answers take back no follow that is still on its way', async () => {
  const key = STATEKEYS.USER_COLLECTS_GOODS;
  let arrive = (_answer?: unknown): void => undefined;
  const unfollowing = requestFollow({
    name: followName(key, 1),
    isFollowed: false,
    wasFollowed: true,
    show: (isFollowed) => updateFollowGoodsCache(isFollowed, 1),
    send: () => new Promise((resolve) => (arrive = resolve)),
  });
  addFollows(key, [1, 2], Infinity);
  replaceFollows(key, [1, 2], Infinity);
  expect(Store.get(key)).toEqual(['2']);
  arrive();
  await unfollowing;
  replaceFollows(key, [1, 2], Infinity);
  expect(Store.get(key)).toEqual(['1', '2']);
});

it('tells those who listen at the time, with the cache already changed', () => {
  const heard: [FollowEvent, string[] | undefined][] = [];
  const subscription = eventSubject.subscribe((event) => heard.push([event, Store.get(STATEKEYS.USER_COLLECTS_GOODS)]));
  updateFollowGoodsCache(true, 7);
  updateFollowGoodsSubject(true, 7);
  updateFollowShopSubject(false, 8);
  subscription.unsubscribe();
  updateFollowGoodsSubject(false, 7);
  expect(heard).toEqual([
    [{ type: 'user.collects.goods', data: { followState: true, goodsIDs: 7 } }, ['7']],
    [{ type: 'user.collects.shops', data: { followState: false, shopIDs: 8 } }, ['7']],
  ]);
});
