import { expect, it } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { stateKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { ALL, readChoice, storeChoice, toChips } from './likeCategories';

startSandbox();

const answer = {
  catArr: [{ parentCid: 1, cid: 10, name: '连衣裙' }],
  classifyArr: [
    { pid: 2, classifyId: 10, cid: 5, displayName: '裙装' },
    { pid: 2, classifyId: 11, cid: 6, displayName: '卫衣' },
  ],
};
const names = (choice?: Parameters<typeof toChips>[1]) => toChips(answer, choice).map(({ name }) => name);

it('puts the choice right after "全部" and suggests it only once', () => {
  expect(names()).toEqual(['全部', '连衣裙', '裙装', '卫衣']);
  expect(names({ name: '连衣裙', cid: 10, isVosk: false })).toEqual(['全部', '连衣裙', '裙装', '卫衣']);
  expect(names({ name: '卫衣', cid: 11, cid2: 6, isVosk: true })).toEqual(['全部', '卫衣', '连衣裙', '裙装']);
});

it('remembers a choice for its site alone, until "全部" is chosen', () => {
  const dress = { name: '连衣裙', cid: 10, isVosk: false };
  storeChoice(42, dress);
  expect([readChoice(42), readChoice(43)]).toEqual([dress, undefined]);
  storeChoice(42, ALL);
  expect(readChoice(42)).toBeUndefined();
  Store.update(stateKey(`${STATEKEYS.TEMP_SELECTED_LIKE_CATEGORY}_42`), { name: '旧', cid: 3 });
  expect(readChoice(42)).toBeUndefined();
});
