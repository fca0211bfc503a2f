/*
 * Answers the statistics calls about a stall by reading a range of days from its history and
 * reshaping them into trends, rankings, tables and lists. The three exported groups belong to
 * different parts of the API but read the same days, so their figures agree with one another. No
 * totals are stored here; they are counted anew for each call. Every read passes ownStallOf first,
 * so only the owner gets an answer.
 */
import type { UploadedGoods } from '@/framework/api/records/stallStatistics';
import { beginOf, dayOf, readDay, timeText } from '../../world/Clock';
import { findGoods } from '../../world/goods/goods';
import { goodsPicture } from '../../world/goods/goodsPictures';
import { groupBy } from '../../world/groupBy';
import { historyOf, uploadsIn, type StallDay } from '../../world/history/stallHistory';
import { pageOf } from '../../world/paging';
import { UPLOAD } from '../../world/shareLogs';
import type { World } from '../../world/World';
import type { Answers, Caller } from '../answer';
import { ownStallOf } from './stallOf';

const TOP = 30;

const dateOf = ({ day }: Pick<StallDay, 'day'>): string => timeText(beginOf(day)).slice(0, 10);

interface Period {
  shop_id?: string;
  start?: string;
  end?: string;
}

/**
 * Both ends of the period are handed to the history as days; shopFlow, dataUploadTrend, uploadData
 * and shopFlowStatistics all read through here.
 */
const daysOf = (world: World, { shop_id, start = '', end = '' }: Period, caller: Caller): StallDay[] =>
  historyOf(world, ownStallOf(world, caller, shop_id), readDay(start), readDay(end));

/**
 * No days add up to 0, which in turn makes trendOf return an empty list.
 */
const sumOf = (days: readonly StallDay[], countOf: (day: StallDay) => number): number =>
  days.reduce((sum, day) => sum + countOf(day), 0);

/** One total for each day; an empty list if all are 0. */
const trendOf = (days: readonly StallDay[], countOf: (day: StallDay) => number) =>
  sumOf(days, countOf) > 0 ? days.map((day) => ({ log_date: dateOf(day), total: countOf(day) })) : [];

const visitsIn = ({ visits }: StallDay): number => visits;

/** The statistics for a stall's owner. */
export const stallFigures: Answers<'seller'> = {
  shopFlow: (world, period, caller) => {
    const stall = ownStallOf(world, caller, period.shop_id);
    const now = dayOf(world.clock.now());
    // Read apart from the period asked for, so today's figure is right even if the chart covers
    // older days. The oldest day comes first, and a missing day counts as 0. Equal days give 0 for
    // up_or_down: only 6 after 5 gives 1, not 5 after 5.
    const [yesterday = 0, today = 0] = historyOf(world, stall, now - 1, now).map(visitsIn);
    return {
      data: trendOf(daysOf(world, period, caller), visitsIn),
      today: { total: today, up_or_down: today > yesterday ? 1 : 0 },
    };
  },
  dataUploadTrend: (world, period, caller) => {
    // Chart and total come from one reading of the days. Without uploads the chart is empty and
    // the total 0.
    const days = daysOf(world, period, caller);
    return { trend: trendOf(days, uploadsIn), total: sumOf(days, uploadsIn) };
  },
  uploadData: (world, period, caller) => {
    const uploads = daysOf(world, period, caller)
      .flatMap(({ shares }) => shares)
      .filter(({ type }) => type === UPLOAD);
    // Most uploaded first. The sort is stable, so goods with equal counts stay in the order in
    // which they first appear.
    const counts = [...groupBy(uploads, ({ gid }) => gid)].toSorted(([, one], [, other]) => other.length - one.length);
    return {
      items: counts.slice(0, TOP).flatMap(([gid, { length: num }]): UploadedGoods[] => {
        const goods = findGoods(world, gid);
        // The cut to 30 comes before this lookup, so goods that can't be found shorten the list
        // and nothing moves up in their place.
        if (!goods) return [];
        const { title: item_title, pricePifa: item_price, itemNo: item_no } = goods;
        return [{ goods_id: gid, item_pic_url: goodsPicture(goods), item_title, item_price, item_no, num }];
      }),
    };
  },
  // The visits of a day include those by adverts, so these are taken off: 50 visits with 8 by
  // adverts give a flow of 42 and an advert_flow of 8.
  shopFlowStatistics: (world, { shop_id, start_date: start, end_date: end }, caller) => ({
    items: daysOf(world, { shop_id, start, end }, caller).map((day) => ({
      date: dateOf(day),
      flow: day.visits - day.advertVisits,
      advert_flow: day.advertVisits,
    })),
  }),
};

export const stallDays: Answers<'shop_data'> = {
  /** The latest first. */
  getShopDataStatistics: (world, { shop_id, last_day, page, size }, caller) => {
    const today = dayOf(world.clock.now());
    // Today is one of the days asked for, hence the + 1: with last_day 31 and today as day 100,
    // the range runs from 70 to 100.
    const days = historyOf(world, ownStallOf(world, caller, shop_id), today - Number(last_day) + 1, today);
    // Turned round before it is cut into pages, so that page 1 begins with today.
    return pageOf(days.toReversed(), { page, pageSize: size }, (day) => ({
      date: dateOf(day),
      upload_num: uploadsIn(day),
      daifai_num: day.orders,
      follow_goods_num: day.followedGoods,
      follow_shop_num: day.followedStall,
    }));
  },
};

/** The uploads of the stall's goods, by customer and platform. */
export const stallTakings: Answers<'log'> = {
  // Counts shares of every type, not just uploads, and leaves out days that had none.
  getShareLogByDay: (world, { shopID, startTime, endTime }, caller) => ({
    items: historyOf(world, ownStallOf(world, caller, shopID), readDay(startTime), readDay(endTime))
      .filter(({ shares }) => shares.length > 0)
      .map((day) => ({
        date: Number(dateOf(day).replaceAll('-', '')),
        items: [...groupBy(day.shares, ({ channel }) => channel)].map(([channel, { length }]) => ({
          channel,
          total: length,
        })),
      })),
  }),
  getShareLogByShop: (world, { shopID, startTime, endTime, channels = [], itemNo = '', ...page }, caller) => {
    // Channels may come as text, while those of the shares are compared as numbers.
    const wanted = channels.map(Number);
    // The latest day comes first; within a day the shares keep the order of the history.
    const rows = historyOf(world, ownStallOf(world, caller, shopID), readDay(startTime), readDay(endTime))
      .toReversed()
      .flatMap(({ shares }) => shares)
      .flatMap((share) => {
        const goods = findGoods(world, share.gid);
        // Case doesn't matter and a part of the item number is enough. If no channels are given,
        // all of them match.
        const isMeant =
          goods?.itemNo.toLowerCase().includes(itemNo.toLowerCase()) &&
          (wanted.length === 0 || wanted.includes(share.channel));
        // Shares whose goods can't be found are dropped before paging, so they don't count in the
        // total either.
        return goods && isMeant ? [{ goods, share }] : [];
      });
    return pageOf(rows, page, ({ goods, share: { id, channel, time, shop = '', userName } }) => ({
      id,
      goodsID: goods.gid,
      itemPic: goodsPicture(goods),
      itemNo: goods.itemNo,
      channel,
      shareTime: time,
      itemUserNick: shop,
      userName,
    }));
  },
};
