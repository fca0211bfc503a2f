import type { NewsPostStatus } from '@/framework/api/records/post';
import { accountOfScenario } from '../accounts';
import type { Throws } from '../dice';
import { findVideo } from '../videos/videoFiles';
import { goodsOfStall, type Goods } from '../goods/goods';
import { descriptionPictures, goodsPictures } from '../goods/goodsPictures';
import { goodsVideo } from '../goods/goodsVideos';
import { sites, YOUNG_SITE } from '../sites';
import { goodsCountOf } from '../stalls/shelves';
import { allStalls, stallsRunBy, type Stall } from '../stalls/stalls';
import type { World } from '../World';
import type { Post } from './Post';

/** Before it has a number. */
export type WrittenPost = Omit<Post, 'id'>;

const HOUR = 3600;
/** The age of the oldest initial posts. */
const AGE = 9 * 24 * HOUR;
const COUNTS: Record<number, number> = { 42: 80, 48: 40, 52: 40 };
const COUNT_ELSEWHERE = 12;

const calls = ['新款到店，先到先得', '爆款返单，现货秒发', '今天上新，欢迎来档口看版', '最后一批，卖完不补'];

const titleOf = ({ title, colours, sizes }: Goods): string => `${title}；${colours.join(' ')}；${sizes.join(' ')}`;

const picturesOf = (goods: Goods): string[] => [...new Set([...goodsPictures(goods), ...descriptionPictures(goods)])];

const writePost = (world: World, goods: Goods, created: number, throws: Throws): WrittenPost => {
  const video = throws.chance() < 0.7 && goods.hasVideo ? findVideo(world, goodsVideo(goods)) : undefined;
  const isAboutGoods = throws.chance() < 0.75;
  return {
    stall: goods.stall,
    goods: isAboutGoods ? goods : undefined,
    hasLink: isAboutGoods && throws.chance() < 0.85,
    title: isAboutGoods ? titleOf(goods) : `${throws.pick(calls)} ${goods.category.name}`,
    itemNo: goods.itemNo,
    price: goods.pricePifa,
    pictures: video ? [] : picturesOf(goods).slice(0, throws.between(1, 9)),
    video,
    status: throws.pick([2, 3, 3]),
    faults: [],
    created,
    likedBefore: Math.floor(throws.chance() ** 3 * 900),
    likedBy: new Set(),
    shares: throws.between(0, 60),
    passed: new Set(),
    version: 0,
  };
};

/** So many posts of a site's stalls, spread over the last days. */
export const writePosts = (world: World, zdid: number, count: number): WrittenPost[] => {
  const stalls = allStalls(world).filter(
    (stall) => stall.zdid === zdid && !stall.ownerId && goodsCountOf(stall.sid) > 0,
  );
  return Array.from({ length: count }, (_, index) => {
    const throws = world.dice.row('post', zdid, count, index);
    const goods = throws.pick(goodsOfStall(world, throws.pick(stalls)).filter(({ isOnSale }) => isOnSale));
    const created = world.clock.now() - 90 - Math.floor(((index + throws.chance()) * AGE) / count);
    return writePost(world, goods, created, throws);
  });
};

type Reason = [picture: number, reason: string];

const WHOLE = -1;

/** In each state, with reasons for single pictures and for the whole post; the latest first. */
const ownStories: [status: NewsPostStatus, ...reasons: Reason[]][] = [
  [1],
  [4, [1, '图片含有联系方式'], [2, '图片有其他平台的水印']],
  [3],
  [2],
  [5, [WHOLE, '标题含有夸大宣传的词语']],
  [3],
  [1],
  [2],
  [4, [0, '图片模糊，看不清宝贝'], [WHOLE, '价格与宝贝不符']],
  [3],
  [2],
  [3],
];

/** The first goods are used in other scenarios. */
const FIRST_GOODS = 2;

/** How many posts each stall of the people who play an owner has. */
const owners: Record<string, number> = { 'seller-one': 12, 'seller-many': 4, owner: 12 };

const writeOwnPosts = (world: World, stall: Stall, count: number): WrittenPost[] => {
  // Stalls post what buyers can order.
  const forPosts = goodsOfStall(world, stall)
    .slice(FIRST_GOODS)
    .toSorted((one, other) => Number(other.isOnSale) - Number(one.isOnSale));
  return ownStories.slice(0, count).map(([status, ...reasons], index) => {
    const goods = forPosts[index] as Goods;
    // The first two are of the last hours, the others of the days before.
    const created = world.clock.now() - (index < 2 ? index + 0.5 : index * 20) * HOUR;
    const post = writePost(world, goods, created, world.dice.row('own post', stall.sid, index));
    if (reasons.length === 0) return { ...post, status };
    const pictures = picturesOf(goods).slice(0, 6);
    const faults = reasons.map(([picture, reason]) => ({ picture: pictures[picture] ?? '', reason }));
    return { ...post, status, pictures, video: undefined, faults };
  });
};

/** What stalls have posted before the world begins. */
export const firstPosts = (world: World): WrittenPost[] => [
  ...Object.entries(owners).flatMap(([scenario, count]) => {
    const owner = accountOfScenario(world, scenario);
    const stalls = owner ? stallsRunBy(world, owner) : [];
    return stalls
      .filter(({ sid }) => goodsCountOf(sid) >= count + FIRST_GOODS)
      .flatMap((stall) => writeOwnPosts(world, stall, count));
  }),
  ...sites
    .filter(({ zdid }) => zdid !== YOUNG_SITE)
    .flatMap(({ zdid }) => writePosts(world, zdid, COUNTS[zdid] ?? COUNT_ELSEWHERE)),
];
