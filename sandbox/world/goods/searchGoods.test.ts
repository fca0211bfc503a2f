/*
 * Runs searches in one world that all tests share. The table compares each result with a plain
 * filter over the site's goods, so a query must find exactly what its predicate describes, no more
 * and no less. The tests after it cover changed goods, synonyms, item numbers, suggestions and
 * variety. Two of them change the world and don't undo it: one takes goods of site 43 off sale,
 * the other lowers a price on site 46.
 */
import { describe, expect, it, test } from 'vitest';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { accountOfScenario } from '../accounts';
import { recordBought } from '../stalls/boughtStalls';
import { follow } from '../follows';
import { goodsOfSite, type Goods } from './goods';
import { setOnSale, setPifaPrice } from './goodsChanges';
import { goodsPicture } from './goodsPictures';
import { searchGoods } from './searchGoods';
import { skuLines } from './skuLines';
import { suggestGoods } from './suggestGoods';
import { createWorld } from '../World';

const world = createWorld(1);
const user = accountOfScenario(world, 'empty-account');
if (!user) throw new Error('Nobody to search');
// The `like` rows expect exactly these stalls and the one below, so the user must have no others.
// The two ways get different stalls, which shows whether both were used.
follow(world, user, 'stalls', [42007, 42012]);
recordBought(world, user.id, [42020]);
/**
 * Read once, so that the query and the predicate of the "days" row have the same bounds.
 */
const now = world.clock.now();

/**
 * Sorted by id, because the search and the plain filter return goods in different orders. A goods
 * found twice would still show.
 */
const idsOf = (goods: Goods[]): number[] => goods.map(({ gid }) => gid).toSorted((one, other) => one - other);

/** What a query must find, told once more without it. */
test.each<[string, GoodsIndexQuery, (goods: Goods) => boolean]>([
  [
    'words in title and stall',
    { siteId: 42, keyword: 't恤 服饰' },
    (g) => /T恤/.test(g.title) && /服饰/.test(g.title + g.stall.shopName),
  ],
  ['an item number', { siteId: 42, keyword: 'a6537' }, ({ itemNo }) => itemNo === 'A6537'],
  [
    'price bounds, themselves included',
    { siteId: 42, piFaPriceGt: 45, piFaPriceLt: 50 },
    ({ pricePifa }) => pricePifa >= 45 && pricePifa <= 50,
  ],
  [
    'a top category by its own number',
    { siteId: 42, newCateIds: ['164'] },
    ({ category }) => category.top.name === '童装',
  ],
  ['a top category by Taobao’s number', { siteId: 48, cateIds: ['1625'] }, ({ category }) => category.top.id === 138],
  [
    'several categories',
    { siteId: 42, childIds: ['162205', '50010850'] },
    ({ category }) => ['牛仔裤', '连衣裙'].includes(category.name),
  ],
  [
    'stalls with a badge: levels one above those shown',
    { siteId: 42, notShopVipLevel: [0, 1] },
    ({ stall }) => stall.vipLevel > 0,
  ],
  ['markets', { siteId: 48, marketIds: ['4801', '4802'] }, ({ stall }) => [4801, 4802].includes(stall.market.id)],
  [
    'any of the colours',
    { siteId: 43, colors: ['红色', '紫色'] },
    ({ colours }) => colours.includes('红色') || colours.includes('紫色'),
  ],
  ['every feature', { siteId: 42, feature: ['video', 'flagship'] }, (g) => g.hasVideo && g.stall.isFlagship],
  ['pre-sale goods', { siteId: 42, feature: [], preSelling: true }, ({ tags }) => tags.includes('4')],
  [
    'days',
    { siteId: 42, lastNewTime: now - 86400, lastNewTimeLte: now - 3600 },
    (g) => g.created >= now - 86400 && g.created <= now - 3600,
  ],
  ['merged goods', { siteId: 42, filterIsMergeIn: [0] }, ({ isMerged }) => !isMerged],
  ['followed stalls', { like: ['follow'] }, ({ stall }) => [42007, 42012].includes(stall.sid)],
  [
    'stalls followed or bought from',
    { like: ['follow', 'buy'] },
    ({ stall }) => [42007, 42012, 42020].includes(stall.sid),
  ],
  [
    'all but some',
    { siteId: 42, notGid: [4200101], notSids: [42002] },
    (g) => g.gid !== 4200101 && g.stall.sid !== 42002,
  ],
  [
    'guests from other sites',
    { siteId: 42, filterBoolShould: { shopIDs: [43001] } },
    ({ stall }) => stall.zdid === 42 || stall.sid === 43001,
  ],
  ['named goods on their site only', { siteId: 42, gids: [4200101, 4800101] }, ({ gid }) => gid === 4200101],
  ['an empty list of goods', { siteId: 42, gids: [] }, () => false],
  ['fields that mean nothing', { siteId: 43, sourse_cid: '16' }, () => true],
])('finds %s', (_what, query, isMeant) => {
  // Guests belong to other sites, so their row starts from site 0, which stands for all sites. No
  // row asks for a status, and the search then takes only goods on sale, so the filter does too.
  const expected = goodsOfSite(world, query.filterBoolShould ? 0 : query.siteId).filter(
    (goods) => goods.isOnSale && isMeant(goods),
  );
  expect(idsOf(searchGoods(world, query, user))).toEqual(idsOf(expected));
});

describe('goods that leave the shelf', () => {
  // Runs while tests are collected, before any of them changes a goods.
  const [goods] = searchGoods(world, { siteId: 43 });
  if (!goods) throw new Error('No goods');
  it('leave every list but those that ask for them', () => {
    setOnSale(world, goods, false);
    expect(searchGoods(world, { siteId: 43 })).not.toContain(goods);
    // With isShow given, the search no longer adds its own itemStatus, so these two fields alone
    // must keep the goods out.
    expect(searchGoods(world, { siteId: 43, isShow: 1, notItemStatus: [-1] })).not.toContain(goods);
    // An explicit itemStatus replaces the usual [1]. This also shows that the goods is still in
    // the world and was merely filtered out.
    expect(searchGoods(world, { siteId: 43, itemStatus: [-1] })).toContain(goods);
  });
});

it('sorts by a price that has just changed', () => {
  // A function, because the search has to run again after the change.
  const byPrice = () => searchGoods(world, { siteId: 46, sort: 'price_asc' });
  // This first search also fills the cache of sorted goods, so the test fails if setPifaPrice
  // doesn't clear it.
  const dearest = byPrice().at(-1);
  if (!dearest) throw new Error('No goods');
  for (const { skuid } of skuLines(world, dearest)) setPifaPrice(world, dearest, skuid, 1);
  expect(byPrice()[0]).toBe(dearest);
});

// Titles needn't hold the typed words. For 黑色大衣女, 大衣 is also met by its synonym 毛呢外套, and 黑色 can
// come from the goods' colours, which are part of the searched text. 妈妈大衣 has to be split, as 毛呢
// stands between its parts in the title.
it.each<[string, RegExp]>([
  ['外套', /大衣|风衣|西装|夹克|羽绒服|外套/],
  ['大衣 妈妈', /妈妈毛呢大衣/],
  ['妈妈大衣', /妈妈毛呢大衣/],
  ['黑色大衣女', /毛呢外套女/],
  ['裙子', /裙/],
])('understands "%s"', (keyword, title) => {
  const titles = searchGoods(world, { siteId: 42, keyword }).map((goods) => goods.title);
  // At least two titles must fit; other results may match in another way, such as by the stall's
  // name.
  expect(titles.filter((one) => title.test(one)).length).toBeGreaterThan(1);
});

it('finds a number that is typed without its marks', () => {
  const marked = goodsOfSite(world, 42).find(({ itemNo, isOnSale }) => isOnSale && itemNo.startsWith('D-'));
  // 'D-12' would become 'd12'. If no goods had such a number, the keyword would be undefined and
  // the search would find everything, but toContain(undefined) would still fail.
  const keyword = marked?.itemNo.replaceAll('-', '').toLowerCase();
  expect(searchGoods(world, { siteId: 42, keyword })).toContain(marked);
});

it.each(['大', '大衣', '碎花', 'a65'])('suggests for "%s" what is there', (typed) => {
  const suggestions = suggestGoods(world, 42, typed).slice(0, 10);
  expect(suggestions.length).toBeGreaterThan(1);
  // A suggestion that leads to an empty list would be useless, so each of the first ten is
  // searched for.
  for (const keyword of suggestions) expect(searchGoods(world, { siteId: 42, keyword })).not.toEqual([]);
});

it('shows ten coats to who looks for one, not one ten times', () => {
  const coats = searchGoods(world, { siteId: 42, keyword: '大衣' }).slice(0, 10);
  // The address is made of garment, first colour and picture number, so ten different ones mean
  // ten different looks. Fewer than ten results fail as well.
  expect(new Set(coats.map((coat) => goodsPicture(coat))).size).toBe(10);
  // Colours and picture numbers alone could make ten addresses, so more than two garments are
  // required too.
  expect(new Set(coats.map(({ garment }) => garment)).size).toBeGreaterThan(2);
});
