/*
 * Compares the figures that several statistics calls give for one stall, which must agree because
 * they are counted from one history. The helper figures sends all the calls for the same days and
 * gathers the answers in one record. The first test compares the parts of such a record with each
 * other, the second compares two records taken before and after a buyer acts. The owner must be
 * signed in whenever figures runs, since the answers reject other accounts.
 */
import { expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import type { ShopShareRecord } from '@/framework/api/records/shareLog';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { beginOf, dayNumber, dayOf } from '../../world/Clock';
import { findStall } from '../../world/stalls/stalls';
import { orderAt } from '../../world/trade/stories/stallOrders';

const BUSY = 42023;
const GOODS = 4202301;
const fields: (keyof ShopShareRecord)[] = ['id', 'goodsID', 'channel', 'userName'];

const sandbox = startSandbox();

const sum = (numbers: readonly number[]): number => numbers.reduce((total, number) => total + number, 0);

/** Every figure of the days from so many days ago to today. */
const figures = async (daysAgo: number) => {
  const now = sandbox.world.clock.now();
  // Both ends count, so 30 days ago gives 31 days.
  const first = dayNumber(beginOf(dayOf(now) - daysAgo));
  const last = dayNumber(now);
  const period = { shop_id: BUSY, start: String(first), end: String(last) };
  const days = { shopID: BUSY, siteID: 42, startTime: first, endTime: last };
  // The page is large enough to hold all rows at once, which the count of distinct ids needs.
  const list = { page: 1, pageSize: 10000, fields };
  const [flow, trend, top, visitors, stall, channels, customers] = await Promise.all([
    ApiClient.seller.shopFlow(period),
    ApiClient.seller.dataUploadTrend(period),
    ApiClient.seller.uploadData(period),
    ApiClient.seller.shopFlowStatistics({ shop_id: period.shop_id, start_date: period.start, end_date: period.end }),
    ApiClient.shop_data.getShopDataStatistics({ shop_id: BUSY, last_day: daysAgo + 1, page: 1, size: daysAgo + 1 }),
    ApiClient.log.getShareLogByDay(days),
    ApiClient.log.getShareLogByShop({ ...days, ...list }),
  ]);
  const byChannel = channels.data.items.flatMap(({ items }) => items);
  // The daily table comes latest first and is turned round to line up with the trends. Channels
  // below 200 are summed apart, because only these must equal the uploads; the takings include the
  // rest.
  return {
    visits: flow.data.data.map(({ total }) => total),
    visitsByWay: visitors.data.items.map((day) => day.flow + day.advert_flow),
    today: Number(flow.data.today?.total),
    uploads: trend.data.trend.map(({ total }) => total),
    uploadsInAll: trend.data.total,
    uploadsByDay: stall.data.items.map(({ upload_num }) => upload_num).toReversed(),
    uploadsByChannel: sum(byChannel.filter(({ channel }) => channel < 200).map(({ total }) => total)),
    takings: sum(byChannel.map(({ total }) => total)),
    customers: customers.data,
    topGoods: top.data.items.map(({ num }) => num),
    ordersToday: stall.data.items[0]?.daifai_num ?? 0,
  };
};

it('counts every chart, trend and list from one history', async () => {
  signInAs(sandbox, 'owner');
  const seen = await figures(30);
  // A trend without any visits would come back empty, so the length also shows that there were
  // some.
  expect(seen.visits).toHaveLength(31);
  expect(seen.visitsByWay).toEqual(seen.visits);
  expect(seen.visits.at(-1)).toBe(seen.today);
  // Keeps the comparisons below from passing on empty or nearly empty data.
  expect(sum(seen.uploads)).toBeGreaterThan(100);
  expect(seen.uploadsByDay).toEqual(seen.uploads);
  expect([seen.uploadsInAll, seen.uploadsByChannel]).toEqual([sum(seen.uploads), sum(seen.uploads)]);
  expect(seen.customers.total).toBe(seen.takings);
  // As many distinct ids as takings means that no row is listed twice.
  expect(new Set(seen.customers.items.map(({ id }) => id)).size).toBe(seen.takings);
  // The list has no other fields than it was asked for.
  expect(Object.keys(seen.customers.items[0] ?? {}).toSorted()).toEqual(fields.toSorted());
  expect(seen.topGoods).toEqual(seen.topGoods.toSorted((one, other) => other - one));
});

it('takes in what buyers of the sandbox do', async () => {
  const stall = findStall(sandbox.world, BUSY);
  signInAs(sandbox, 'owner');
  // With 0 days ago the period is today alone.
  const before = await figures(0);

  signInAs(sandbox, 'empty-account');
  // The same person comes twice.
  for (let visit = 0; visit < 2; visit += 1)
    await ApiClient.item.getItemDetail({ goodsID: String(GOODS), terminalID: '' });
  const taken = { terminal: 2, operate: 1, channel: 103, type: 1, goodsID: GOODS } as const;
  await ApiClient.log.addGoodsSharelog(taken);
  // The order goes straight into the world, not through the API. Without a stall there would be
  // none, and the last figure below would fail.
  if (stall) orderAt(sandbox.world, stall, 1, 1);

  signInAs(sandbox, 'owner');
  // The owner's own look must not count: of three views, two by one buyer and one by the owner,
  // today's visits rise by just 1.
  await ApiClient.item.getItemDetail({ goodsID: String(GOODS), terminalID: '' });
  const after = await figures(0);
  expect([after.today, after.uploadsInAll, after.ordersToday]).toEqual([
    before.today + 1,
    before.uploadsInAll + 1,
    before.ordersToday + 1,
  ]);
  // The newest share leads the list, under the name of the account that took it.
  expect(after.customers.items[0]).toMatchObject({ goodsID: GOODS, channel: 103, userName: '空空如也' });
});
