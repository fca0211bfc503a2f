import { expect, it } from 'vitest';
import type { PromoteItem } from '@/framework/api/records/advert';
import { cardWidth } from '@/utils/item/GoodsCardLayout';
import type { GoodsItem } from '../GoodsItem';
import { gettMasonryList, promoteDefatulHeight } from './masonry';

const goods = (count: number): GoodsItem[] =>
  Array.from({ length: count }, (_, place) => ({ gid: place, gid_unique: `g${place}` }));
const promotes = (count: number) => Array.from({ length: count }, (_, id) => ({ id }) as PromoteItem);

it.each([
  [0, 2, 10, []],
  [9, 2, 10, []],
  [10, 1, 10, [10]],
  [25, 3, 10, [10, 21]],
  [50, 2, 10, [10, 21]],
  [50, 1, 0, [10]],
  [7, 9, 3, [3, 7]],
])('%d goods and %d promotes, one after %d', (goodsCount, promoteCount, interval, expected) => {
  const entries = gettMasonryList({ itemList: goods(goodsCount), promoteList: promotes(promoteCount), interval });
  const places = entries.flatMap(({ masonryType }, place) => (masonryType === 'promote' ? [place] : []));
  expect(places).toEqual(expected);
  expect(entries).toHaveLength(goodsCount + expected.length);
});

it('makes promotes as high as their pictures', () => {
  const heights = [undefined, 0, 2].map((aspectRatio) => {
    const [promote] = gettMasonryList({ itemList: goods(1), promoteList: promotes(1), interval: 1, aspectRatio }).slice(
      1,
    );
    return promote?.masonryType === 'promote' && promote.height;
  });
  expect(heights).toEqual([promoteDefatulHeight, promoteDefatulHeight, Math.trunc(cardWidth / 2)]);
});

it('keeps the second place for the card of the list', () => {
  const keys = (count: number) =>
    gettMasonryList({ itemList: goods(count), hasSecondCard: true }).map(({ key }) => key);
  expect([keys(0), keys(1), keys(3)]).toEqual([['second'], ['g0', 'second'], ['g0', 'second', 'g1', 'g2']]);
});

it('begins each day at the left, below a line of its own', () => {
  const days: Record<string, string> = { g0: '2026-05-06', g1: '2026-05-05', g2: '2026-05-05' };
  const entries = gettMasonryList({ itemList: goods(3), dayOf: ({ gid_unique }) => days[gid_unique] ?? '' });
  expect(entries.map(({ key, column }) => [key, column])).toEqual([
    ['day 2026-05-06', 0],
    ['g0', 0],
    ['day 2026-05-05', 1],
    ['g1', 0],
    ['g2', 1],
  ]);
});

it('gives a goods that comes twice two keys', () => {
  const [one] = goods(1);
  const keys = gettMasonryList({ itemList: [one, one, one] as GoodsItem[] }).map(({ key }) => key);
  expect(new Set(keys).size).toBe(3);
});
