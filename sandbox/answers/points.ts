import type { AdBuyRecord, PointsLogEntry } from '@/framework/api/records/points';
import { findGoods } from '../world/goods/goods';
import { goodsPictures } from '../world/goods/goodsPictures';
import { pageOf } from '../world/paging';
import { beginPoints } from '../world/points/firstPoints';
import {
  doneToday,
  doTask,
  levels,
  pointsAccountOf,
  standingOf,
  tasks,
  type PointsChange,
  type Task,
} from '../world/points/pointsAccount';
import { giftsFor, slotsOf } from '../world/points/pointsOffers';
import {
  beginOf,
  boughtSlotsOf,
  buySlot,
  endOf,
  exchangeGift,
  mayBuySlot,
  mayHaveGift,
  slotStatus,
  type BoughtSlot,
} from '../world/points/purchases';
import type { Stall } from '../world/stalls/stalls';
import type { World } from '../world/World';
import { refuse } from '../world/refuse';
import { type Answers, type Caller } from './answer';
import { ownStallOf, stallOf } from './stalls/stallOf';

const stallFor = (world: World, caller: Caller, shopID: number | string | undefined): Stall => {
  const stall = ownStallOf(world, caller, shopID);
  beginPoints(world, stall);
  return stall;
};

const taskToday = (world: World, stall: Stall, task: Task) => {
  const { max, everyPoints } = tasks[task];
  return { count: doneToday(world, stall, task), max, everyPoints };
};

/** Only a stall's owner earns points for sharing it or its goods. */
const rewardFor = (world: World, stall: Stall, task: Task, { user }: Caller): number => {
  if (!user || stall.ownerId !== user.id) return 0;
  beginPoints(world, stall);
  return doTask(world, stall, task);
};

const logEntry = ({ id, time, type, points, slot, gift }: PointsChange): PointsLogEntry => ({
  log: {
    id,
    type,
    changeCurrentPoints: points,
    changeGivePoints: Math.max(0, points),
    exchangeRecordID: gift?.code ?? 0,
    createTime: time,
  },
  ...(slot && {
    buyAD: { coverUrl: slot.coverUrl, adAliasName: slot.name },
    advertName: slot.name,
    buyRecord: { buyDay: slot.days },
  }),
  ...(gift && { exchangeRecord: { coverUrl: gift.coverUrl, name: gift.name, count: gift.count } }),
});

const buyRecord = (world: World, bought: BoughtSlot): AdBuyRecord => ({
  id: bought.id,
  adAliasName: bought.slot.adAliasName,
  adImageAddress: bought.advert?.picture ?? '',
  itemNo: bought.advert?.goods.itemNo ?? '',
  itemTitle: bought.advert?.goods.title ?? '',
  status: slotStatus(world, bought),
  // The slot's period starts when its goods are chosen.
  startTime: beginOf(bought),
  expireTime: endOf(bought),
});

/** Without the slots that the platform's staff fill. */
const ownSlots = (world: World, stall: Stall): BoughtSlot[] =>
  boughtSlotsOf(world, stall).slots.filter(({ slot }) => slot.operationType === 0);

/** Without a site there are no offers. */
const offersOf = <Offer>(world: World, siteID: unknown, of: (world: World, zdid: number) => Offer[]): Offer[] =>
  siteID ? of(world, Number(siteID)) : [];

const findOffer = <Offer extends { id: number }>(offers: readonly Offer[], id: number): Offer =>
  offers.find((one) => one.id === Number(id)) ?? refuse('该兑换已结束，请刷新');

export const points: Answers<'points'> = {
  getShopPointsInfo: (world, { shopID }, caller) => {
    const stall = stallFor(world, caller, shopID);
    const { level, earned, current } = standingOf(world, stall);
    return { id: stall.sid, shopID: stall.sid, level, accumulatedPoints: earned, currentPoints: current };
  },
  getLevelConfig: () => ({ items: [...levels] }),
  getPointsDetails: (world, { shopID, ...page }, caller) =>
    pageOf(pointsAccountOf(world, stallFor(world, caller, shopID)).changes, page, logEntry),

  getTodayTasks: (world, { shopID }, caller) => {
    const stall = stallFor(world, caller, shopID);
    return {
      sign: taskToday(world, stall, 'sign'),
      shareShop: taskToday(world, stall, 'shareShop'),
      shareGoods: taskToday(world, stall, 'shareGoods'),
    };
  },
  sign: (world, { shopID }, caller) => {
    const earned = doTask(world, stallFor(world, caller, shopID), 'sign') || refuse('今日已签到');
    return { points: earned };
  },
  shareGood: (world, { goodsID }, caller) => {
    const goods = findGoods(world, goodsID) ?? refuse('宝贝不存在');
    return { points: rewardFor(world, goods.stall, 'shareGoods', caller), shopID: goods.stall.sid };
  },
  shareShop: (world, { shopID }, caller) => ({
    points: rewardFor(world, stallOf(world, shopID), 'shareShop', caller),
  }),

  getAds: (world, { siteID, ...page }) => pageOf(offersOf(world, siteID, slotsOf), page, (slot) => slot),
  getAllAds: (world, { siteID, operationType }) => ({
    items: offersOf(world, siteID, slotsOf)
      .filter((slot) => slot.operationType === Number(operationType))
      .map(({ id, adAliasName }) => ({ id, adAliasName })),
  }),
  canBuyAds: (world, { shopID, pointsAdvertIDs }, caller) => {
    const stall = stallFor(world, caller, shopID);
    const asked = pointsAdvertIDs.map(Number);
    return {
      pointsAdvertIDs: slotsOf(world, stall.zdid)
        .filter((slot) => asked.includes(slot.id) && mayBuySlot(world, stall, slot))
        .map(({ id }) => id),
    };
  },
  buyAd: (world, { shopID, integralAdvertID, buyDay }, caller) => {
    const stall = stallFor(world, caller, shopID);
    return { id: buySlot(world, stall, findOffer(slotsOf(world, stall.zdid), integralAdvertID), Number(buyDay)).id };
  },
  getBoughtAdRecords: (world, { shopID, status, pointsAdvertID, ...page }, caller) => {
    const asked = ownSlots(world, stallFor(world, caller, shopID)).filter(
      (one) =>
        (status === undefined || slotStatus(world, one) === Number(status)) &&
        (!pointsAdvertID || one.slot.id === Number(pointsAdvertID)),
    );
    return pageOf(asked, page, (one) => buyRecord(world, one));
  },
  onshelfAd: (world, { shopID, buyRecordID, goodsID, resAddress }, caller) => {
    const stall = stallFor(world, caller, shopID);
    const bought = ownSlots(world, stall).find(({ id }) => id === Number(buyRecordID));
    const goods = findGoods(world, goodsID);
    const picture = decodeURI(resAddress);
    if (!bought) refuse('广告位不存在');
    if (bought.advert) refuse('该广告位已添加商品，不支持更改');
    if (goods?.stall !== stall || !goods.isOnSale) refuse('请选择本档口的在售商品');
    if (!goodsPictures(goods).includes(picture)) refuse('请选择该商品的图片');
    bought.advert = { goods, picture, start: world.clock.now() };
  },

  getExchangeGoods: (world, { siteID, ...page }) => pageOf(offersOf(world, siteID, giftsFor), page, (gift) => gift),
  canExchangeGoods: (world, { shopID, goodsIDArr }, caller) => {
    const stall = stallFor(world, caller, shopID);
    const asked = goodsIDArr.map(Number);
    return {
      goodsIDArr: giftsFor(world, stall.zdid)
        .filter((gift) => asked.includes(gift.id) && mayHaveGift(world, stall, gift))
        .map(({ id }) => id),
    };
  },
  exchangeGood: (world, { shopID, exchangeGoodsID, count }, caller) => {
    const stall = stallFor(world, caller, shopID);
    const gift = findOffer(giftsFor(world, stall.zdid), exchangeGoodsID);
    return { id: exchangeGift(world, stall, gift, Number(count)) };
  },
};
