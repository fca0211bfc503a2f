import { beforeEach, expect, it } from 'vitest';
import { startStore } from '@/tests/sandbox/startSandbox';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { readPlayRules } from './playRules';

beforeEach(startStore);

it('lets no video begin by itself beside a live room, whatever the user has set', () => {
  Store.update(STATEKEYS.VIDEO_PLAY_NEXT_AUTO, true);
  const rules = () => {
    const { autoPlays, playsNext } = readPlayRules(true);
    return [autoPlays, playsNext];
  };
  expect(rules()).toEqual([true, true]);
  Store.update(STATEKEYS.LIVE_ROOM_ON, true);
  expect(rules()).toEqual([false, false]);
  Store.update(STATEKEYS.LIVE_ROOM_ON, false);
  expect(rules()).toEqual([true, true]);
});
