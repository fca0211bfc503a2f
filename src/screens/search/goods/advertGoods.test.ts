import { expect, it } from 'vitest';
import { matchesQuery } from './advertGoods';

const dresses = { is_show: 1, itemcat_name: '连衣裙', itemcat_id: 7 } as const;

it.each([
  ['a longer word', { keyword: '碎花连衣裙' }, {}, true],
  ['a shorter word', { keyword: '裙' }, {}, true],
  ['another word', { keyword: '大衣' }, {}, false],
  ['its category', { sourse_cid: '7' }, {}, true],
  ['no word and no category', {}, {}, false],
  ['what it hides from', { keyword: '连衣裙' }, { is_show: 0 } as const, false],
])('an advert for dresses and %s', (_what, query, more, isMeant) => {
  expect(matchesQuery(query, { ...dresses, ...more })).toBe(isMeant);
});
