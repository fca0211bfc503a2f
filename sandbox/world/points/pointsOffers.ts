/*
 * Turns two tables into the advert slots and gifts that a site offers for points. Both lists are
 * made per site, and purchases lower `currentCount` in these very objects. Callers should
 * therefore pass on the objects they got from here: `mayBuySlot` compares slots by identity, and a
 * copy would count as another slot. Ids are built from the site and the row's index.
 */
import type { AdOperationType, AdStatus, ExchangeGood, PointsAdvert } from '@/framework/api/records/points';
import { areaOf, type World } from '../World';

/* What points can buy on a site. How many are left changes with every purchase. */

type SlotRow = [
  name: string,
  layout: 'banner' | 'grid' | 'list' | 'full',
  points: number,
  days: [least: number, most: number],
  left: number,
  by?: AdOperationType,
];

/**
 * Row order matters: ids and the places in `slotsBought` depend on it. A last column of 1 marks a
 * slot that runs from its purchase without waiting for goods. A row with none left stays listed
 * but is refused as sold out.
 */
const slotRows: SlotRow[] = [
  ['首页精选好货', 'grid', 30, [3, 30], 12],
  ['首页焦点图', 'banner', 200, [1, 7], 2, 1],
  ['搜索结果推荐', 'grid', 25, [3, 30], 20],
  ['每日新款推荐', 'grid', 20, [1, 15], 8],
  ['实力档口推荐', 'list', 40, [7, 30], 5],
  ['女装频道推荐', 'grid', 18, [3, 30], 15],
  ['包邮专区推荐', 'grid', 15, [3, 30], 0],
  ['现货专区推荐', 'grid', 15, [3, 30], 9],
  ['短视频推荐', 'full', 22, [3, 15], 6],
  ['档口街焦点图', 'banner', 120, [1, 7], 3, 1],
  ['图搜结果推荐', 'grid', 18, [3, 30], 11],
  ['启动页广告', 'full', 500, [1, 3], 1, 1],
  ['详情页同款推荐', 'list', 12, [7, 30], 30],
];
/** No longer on offer. */
const WITHDRAWN = '现货专区推荐';

/**
 * Site 42 has slot ids from 4201 and gift ids from 4250, which stay apart while there are fewer
 * than 50 slots. The original price is rounded up: 12 points give 19.2, shown as 20.
 */
export const slotsOf = areaOf((_world: World, zdid: number): PointsAdvert[] =>
  slotRows.map(([adAliasName, layout, realPoints, [minBuyDay, maxBuyDay], currentCount, operationType = 0], index) => ({
    id: zdid * 100 + index + 1,
    adAliasName,
    coverUrl: `/pictures/slots/${layout}.png`,
    previewUrl: `/pictures/slots/${layout}.png`,
    realPoints,
    originalPoints: Math.ceil(realPoints * 1.6),
    minBuyDay,
    maxBuyDay,
    currentCount,
    status: (adAliasName === WITHDRAWN ? 0 : 1) satisfies AdStatus,
    operationType,
  })),
);

type GiftRow = [
  name: string,
  mark: string,
  points: number,
  most: number,
  left: number,
  status?: ExchangeGood['status'],
];

/**
 * A status of 0 in the last column takes a gift off offer even though some are left; without it
 * the gift is on offer.
 */
const giftRows: GiftRow[] = [
  ['快递袋100只', '快递袋', 120, 5, 80],
  ['顺丰运费券10元', '运费券', 100, 10, 200],
  ['热敏标签纸6卷', '标签纸', 180, 5, 45],
  ['手持挂烫机', '挂烫机', 1600, 1, 6],
  ['拍照背景布', '背景布', 260, 2, 18],
  ['半身模特架', '模特架', 900, 2, 0],
  ['京东卡50元', '京东卡', 500, 4, 30],
  ['吊牌枪套装', '吊牌枪', 90, 3, 60],
  ['环形补光灯', '补光灯', 1200, 1, 4],
  ['植绒衣架50个', '衣架', 400, 5, 25],
  ['美团卡100元', '美团卡', 1000, 2, 10, 0],
  ['打包胶带12卷', '胶带', 150, 5, 70],
];

export const giftsFor = areaOf((_world: World, zdid: number): ExchangeGood[] =>
  giftRows.map(([name, mark, realPoints, maxExchangeCount, currentCount, status = 1], index) => ({
    id: zdid * 100 + 50 + index,
    name,
    coverUrl: `/pictures/marks/${mark}/8A6116.png`,
    previewUrl: `/pictures/marks/${mark}/8A6116.png`,
    realPoints,
    originalPrice: Math.ceil(realPoints * 1.25),
    maxExchangeCount,
    currentCount,
    status,
  })),
);
