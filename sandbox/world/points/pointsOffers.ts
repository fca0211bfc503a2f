import type { AdOperationType, AdStatus, ExchangeGood, PointsAdvert } from '../../../src/framework/api/records/points';
import { areaOf, type World } from '../World';

/* What points can buy on a site. How many are left changes with every purchase. */

const picture = (kind: string, name: string, size: string): string => `/pictures/banners/${kind}~${name}-${size}.jpg`;

type SlotRow = [name: string, points: number, days: [least: number, most: number], left: number, by?: AdOperationType];

const slotRows: SlotRow[] = [
  ['首页精选好货', 30, [3, 30], 12],
  ['首页焦点图', 200, [1, 7], 2, 1],
  ['搜索结果推荐', 25, [3, 30], 20],
  ['每日新款推荐', 20, [1, 15], 8],
  ['实力档口推荐', 40, [7, 30], 5],
  ['女装频道推荐', 18, [3, 30], 15],
  ['包邮专区推荐', 15, [3, 30], 0],
  ['现货专区推荐', 15, [3, 30], 9],
  ['短视频推荐', 22, [3, 15], 6],
  ['档口街焦点图', 120, [1, 7], 3, 1],
  ['图搜结果推荐', 18, [3, 30], 11],
  ['启动页广告', 500, [1, 3], 1, 1],
  ['详情页同款推荐', 12, [7, 30], 30],
];
/** No longer on offer. */
const WITHDRAWN = '现货专区推荐';

export const slotsOf = areaOf((_world: World, zdid: number): PointsAdvert[] =>
  slotRows.map(([adAliasName, realPoints, [minBuyDay, maxBuyDay], currentCount, operationType = 0], place) => ({
    id: zdid * 100 + place + 1,
    adAliasName,
    coverUrl: picture('slot', adAliasName, '400x400'),
    previewUrl: picture('slot', adAliasName, '750x1334'),
    realPoints,
    originalPoints: Math.ceil(realPoints * 1.6),
    minBuyDay,
    maxBuyDay,
    currentCount,
    status: (adAliasName === WITHDRAWN ? 0 : 1) satisfies AdStatus,
    operationType,
  })),
);

type GiftRow = [name: string, points: number, most: number, left: number, status?: ExchangeGood['status']];

const giftRows: GiftRow[] = [
  ['快递袋100只', 120, 5, 80],
  ['顺丰运费券10元', 100, 10, 200],
  ['热敏标签纸6卷', 180, 5, 45],
  ['手持挂烫机', 1600, 1, 6],
  ['拍照背景布', 260, 2, 18],
  ['半身模特架', 900, 2, 0],
  ['京东卡50元', 500, 4, 30],
  ['吊牌枪套装', 90, 3, 60],
  ['环形补光灯', 1200, 1, 4],
  ['植绒衣架50个', 400, 5, 25],
  ['美团卡100元', 1000, 2, 10, 0],
  ['打包胶带12卷', 150, 5, 70],
];

export const giftsFor = areaOf((_world: World, zdid: number): ExchangeGood[] =>
  giftRows.map(([name, realPoints, maxExchangeCount, currentCount, status = 1], place) => ({
    id: zdid * 100 + 50 + place,
    name,
    coverUrl: picture('gift', name, '400x400'),
    previewUrl: picture('gift', name, '750x750'),
    realPoints,
    originalPrice: Math.ceil(realPoints * 1.25),
    maxExchangeCount,
    currentCount,
    status,
  })),
);
