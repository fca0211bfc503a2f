/** How many goods a stall has on its shelves. */
export const GOODS_PER_STALL = 24;

/** Stalls for testing lists: one with thousands of goods, two without any. */
const special: Record<number, { shopName: string; goods: number }> = {
  42023: { shopName: '锦丽时装', goods: 96 },
  42129: { shopName: '千款衣仓', goods: 3000 },
  42133: { shopName: '新开小铺', goods: 0 },
  52028: { shopName: '锦丽牛仔', goods: 0 },
};

/** Stalls that open while the world runs are numbered from here on each site, and begin with empty shelves. */
export const FIRST_NEW_STALL = 901;

export const goodsCountOf = (sid: number): number =>
  special[sid]?.goods ?? (sid % 1000 < FIRST_NEW_STALL ? GOODS_PER_STALL : 0);

export const specialNameOf = (sid: number): string | undefined => special[sid]?.shopName;

/** The first goods have two-digit numbers; in a large stall the others continue after them. */
const FEW = 99;
const BEHIND = 10 ** 10;
const MANY = 10 ** 4;

export const goodsNumber = (sid: number, place: number): number =>
  place <= FEW ? sid * (FEW + 1) + place : BEHIND + sid * MANY + place;

export const stallOfGoodsNumber = (gid: number): number =>
  gid < BEHIND ? Math.floor(gid / (FEW + 1)) : Math.floor((gid - BEHIND) / MANY);

export const placeOfGoodsNumber = (gid: number): number => (gid < BEHIND ? gid % (FEW + 1) : gid % MANY);
