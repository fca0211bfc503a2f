import type { GoodsCategory } from './categories';
import { stockGoods } from './stockGoods';
import { goodsCountOf, GOODS_PER_STALL, stallOfGoodsNumber } from '../stalls/shelves';
import { allStalls, findStall, type Stall } from '../stalls/stalls';
import { areaOf, type World } from '../World';

/** A goods on a stall's shelves, with what lists look at; its colours and sizes are in `skuLines`. */
export interface Goods {
  gid: number;
  stall: Stall;
  category: GoodsCategory;
  title: string;
  itemNo: string;
  /** Title, number and stall in lower case. */
  searchText: string;
  garment: string;
  /** Which of the garment's pictures comes first. */
  view: number;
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
  /** Much like another goods of the stall, which stands for it in merged lists. */
  isMerged: boolean;
  isPinned: boolean;
  isInShowcase: boolean;
  sold: number;
  viewed: number;
  /** Its place in the usual order of lists, lowest first. */
  rank: number;
}

/** Each stall's goods are made when somebody first asks for them. */
export const goodsOfStall = areaOf((world: World, stall: Stall): Goods[] =>
  stockGoods(world, stall, goodsCountOf(stall.sid)),
);

const bySite = areaOf((world: World, zdid: number): Goods[] =>
  allStalls(world)
    .filter((stall) => zdid === 0 || stall.zdid === zdid)
    // The largest stall would fill every list.
    .flatMap((stall) => goodsOfStall(world, stall).slice(0, GOODS_PER_STALL)),
);

/** Without a site, or with "0", those of every site. */
export const goodsOfSite = (world: World, zdid: string | number = 0): Goods[] => bySite(world, Number(zdid) || 0);

const UNIQUE_MARK = 'u';

/** The text key by which some calls know a goods. */
export const uniqueKeyOf = ({ gid }: Goods): string => `${UNIQUE_MARK}${gid}`;

/** By its number or its text key. */
export const findGoods = (world: World, id: string | number | undefined): Goods | undefined => {
  const gid = Number(String(id).replace(UNIQUE_MARK, ''));
  const stall = findStall(world, stallOfGoodsNumber(gid));
  return stall && goodsOfStall(world, stall).find((goods) => goods.gid === gid);
};
