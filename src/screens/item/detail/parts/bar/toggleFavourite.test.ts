import { beforeEach, expect, it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { goodsDetailKey, type LoadedGoods } from '@/utils/item/LoadedGoods';
import { goodsOf } from '../goodsActions';
import { toggleFavourite } from './toggleFavourite';

const sandbox = startSandbox();
const storeKey = 'page-1';
const press = (isFollowed = false): Promise<void> => toggleFavourite({ storeKey, isFollowed });
const sent = (): string[] => sandbox.calls.filter((call) => /goods\.(add|cancel)/.test(call));
const cached = (): boolean => Boolean(Store.get(STATEKEYS.USER_COLLECTS_GOODS)?.includes('4200101'));

beforeEach(() => {
  signInAs(sandbox, 'empty-account');
  Store.update(goodsDetailKey(storeKey), { gid: 4200101, spm: 'x' } as LoadedGoods);
});

it('follows, and takes it back with the next press', async () => {
  await press();
  expect([goodsOf(storeKey).is_follow, cached(), sent().length]).toEqual([true, true, 1]);
  await press(true);
  expect([goodsOf(storeKey).is_follow, cached(), sent().length]).toEqual([false, false, 2]);
});

it('changes nothing when the server refuses, and can be pressed again', async () => {
  addFault(sandbox.world, { on: 'goods.add', code: 500, times: 1 });
  await press();
  expect([goodsOf(storeKey).is_follow, cached()]).toEqual([undefined, false]);
  await press();
  expect(cached()).toBe(true);
});

it('leaves no record behind for a page that was closed meanwhile', async () => {
  const pressed = press();
  Store.update(goodsDetailKey(storeKey), undefined);
  await pressed;
  expect(goodsOf(storeKey)).toEqual({});
});
