/*
 * Records which goods a signed-in user looked at and gives the history back grouped by day.
 * Reading takes the entries from browseHistory, cuts out a page, turns entries into goods records
 * and groups these under day labels. The history belongs to the account, so each call goes through
 * signedIn first.
 */
import type { BrowsedDay, BrowsedGoods } from '@/framework/api/records/browseHistory';
import { browseHistory, clearBrowsed, recordBrowsed, type BrowseEntry } from '../world/browsing';
import { dayNumber } from '../world/Clock';
import { findGoods } from '../world/goods/goods';
import { goodsPicture } from '../world/goods/goodsPictures';
import { pageOf } from '../world/paging';
import type { World } from '../world/World';
import { signedIn, type Answers } from './answer';

const browsedGoods = (world: World, { id, gid, time }: BrowseEntry): BrowsedGoods[] => {
  const goods = findGoods(world, gid);
  // The empty list disappears in the later flat(), so an entry whose goods can't be found leaves
  // no hole.
  if (!goods) return [];
  const { title, itemNo, pricePifa } = goods;
  return [
    {
      id,
      goods_id: gid,
      date: dayNumber(time),
      item_no: itemNo,
      item_title: title,
      item_pic: goodsPicture(goods),
      item_price_pifa: pricePifa,
      title,
      img: goodsPicture(goods),
      price2: pricePifa,
    },
  ];
};

const byDay = (world: World, goods: BrowsedGoods[]): BrowsedDay[] => {
  const today = dayNumber(world.clock.now());
  // The clock counts in seconds, so 86400 is one day back.
  const yesterday = dayNumber(world.clock.now() - 86400);
  const labels: Record<number, string> = { [today]: '今天', [yesterday]: '昨天' };
  // Days keep the order in which they first appear. The label is cut from the digits of the date:
  // 20260314 gives 202603, then 3 for the month, and 14 for the day.
  return [...new Set(goods.map(({ date }) => date))].map((date) => ({
    date,
    tab: labels[date] ?? `${Math.floor(date / 100) % 100}月${date % 100}日`,
    items: goods.filter((one) => one.date === date),
  }));
};

export const goodsbrowsing: Answers<'goodsbrowsing'> = {
  postGoodsBrowse: (world, { goods_id }, caller) => recordBrowsed(world, signedIn(caller), goods_id),
  getGoodsBrowseHistory: (world, { page, page_size }, caller) => {
    const history = browseHistory(world, signedIn(caller));
    // Paging counts entries before missing goods are dropped, so a page may show fewer than
    // page_size. A day that crosses a page border appears on both pages.
    const { items } = pageOf(history, { page, pageSize: page_size }, (entry) => browsedGoods(world, entry));
    return { items: byDay(world, items.flat()) };
  },
  postDeleteHistory: (world, { ids }, caller) => clearBrowsed(world, signedIn(caller), ids.split(',')),
  postClearAllBrowseHistory: (world, _params, caller) => clearBrowsed(world, signedIn(caller)),
  getBrowseHistoryCount: (world, _params, caller) => ({ total: browseHistory(world, signedIn(caller)).length }),
};
