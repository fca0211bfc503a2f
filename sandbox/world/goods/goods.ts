import type { GoodsCategory } from './categories';
import { stockGoods } from './stockGoods';
import { goodsCountOf, GOODS_PER_STALL, placeOfGoodsNumber, stallOfGoodsNumber } from '../stalls/shelves';
import { allStalls, findStall, type Stall } from '../stalls/stalls';
import { areaOf, type World } from '../World';

/** A goods of a stall, with the fields that lists need; its colours and sizes are in `skuLines`. */
export interface Goods {
  gid: number;
  stall: Stall;
  category: GoodsCategory;
  title: string;
  itemNo: string;
  /** Title, number and stall in lower case. */
  searchText: string;
  garment: string;
  /** The number of its first picture; the others follow. */
  picture: number;
  colours: string[];
  sizes: string[];
  /** Lowest wholesale price and recommended retail price, in yuan. */
  pricePifa: number;
  price: number;
  tags: string[];
  /** 8: takes part in the discount programme. */
  hotLevel: number;
  isAvailable: boolean;
  isRealShot: boolean;
  hasVideo: boolean;
  isOnSale: boolean;
  /** Unix seconds. */
  created: number;
  delisted?: number;
  /** Similar to another goods of the stall, which replaces it in merged lists. */
  isMerged: boolean;
  isPinned: boolean;
  isInShowcase: boolean;
  sold: number;
  viewed: number;
  /** Its place in the usual order of lists, lowest first. */
  rank: number;
}

const shelves = areaOf((world: World, stall: Stall) => ({ goods: [] as Goods[], next: stockGoods(world, stall) }));

/** Creates a stall's goods on demand, up to `count`. */
const shelfOf = (world: World, stall: Stall, count: number): Goods[] => {
  const { goods, next } = shelves(world, stall);
  const most = Math.min(count, goodsCountOf(stall.sid));
  while (goods.length < most) goods.push(next(goods.length));
  return goods;
};

export const goodsOfStall = (world: World, stall: Stall): readonly Goods[] => shelfOf(world, stall, Infinity);

/** A stall's first goods, at most `GOODS_PER_STALL`. */
export const firstGoodsOf = (world: World, stall: Stall): Goods[] =>
  shelfOf(world, stall, GOODS_PER_STALL).slice(0, GOODS_PER_STALL);

const bySite = areaOf((world: World, zdid: number): Goods[] =>
  allStalls(world)
    .filter((stall) => zdid === 0 || stall.zdid === zdid)
    // Limited for each stall, because the largest one would fill every list.
    .flatMap((stall) => firstGoodsOf(world, stall)),
);

/** Without a site, or with "0", those of every site. */
export const goodsOfSite = (world: World, zdid: string | number = 0): Goods[] => bySite(world, Number(zdid) || 0);

/** Makes the first goods of a stall that begins without any, and puts them on its shelf as they are returned. */
export const fillShelf = (world: World, stall: Stall, asArrived: (goods: Goods) => Goods): void => {
  const { goods, next } = shelves(world, stall);
  const lists = [goods, goodsOfSite(world), goodsOfSite(world, stall.zdid)];
  const arrived = Array.from({ length: GOODS_PER_STALL }, (_, index) => asArrived(next(index)));
  for (const list of lists) list.push(...arrived);
};

const UNIQUE_MARK = 'u';

/** The string key that some calls identify a goods by. */
export const uniqueKeyOf = ({ gid }: Goods): string => `${UNIQUE_MARK}${gid}`;

/** By its number or its text key. */
export const findGoods = (world: World, id: string | number | undefined): Goods | undefined => {
  const gid = Number(String(id).replace(UNIQUE_MARK, ''));
  const stall = findStall(world, stallOfGoodsNumber(gid));
  const place = placeOfGoodsNumber(gid);
  const goods = stall && shelfOf(world, stall, place)[place - 1];
  return goods?.gid === gid ? goods : undefined;
};
