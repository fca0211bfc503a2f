import { expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import { atNoon } from '../../tests/atNoon';
import { signInAs } from '../../tests/sandbox/signInAs';
import { startSandbox } from '../../tests/sandbox/startSandbox';
import { addFault } from '../world/faults';

const BUSY = 42023;
const EMPTY = 52028;
const page = { page: 1, pageSize: 10 };

atNoon();
const sandbox = startSandbox();

const standing = async (sid = BUSY) => (await ApiClient.points.getShopPointsInfo({ shopID: sid })).data;
const log = async () => (await ApiClient.points.getPointsDetails({ shopID: BUSY, page: 1, pageSize: 1000 })).data.items;

it('takes the points of a gift once, writes them into the log with the code, and has one less to give', async () => {
  signInAs(sandbox, 'owner');
  const before = await standing();
  const [gift] = (await ApiClient.points.getExchangeGoods({ siteID: 42, ...page })).data.items;
  if (!gift) throw new Error('No gifts');
  const request = { shopID: BUSY, exchangeGoodsID: gift.id, count: 3 };
  const { id } = (await ApiClient.points.exchangeGood(request)).data;
  const after = await standing();
  expect(after).toEqual({ ...before, currentPoints: before.currentPoints - 3 * gift.realPoints });
  const entries = await log();
  expect(entries[0]).toMatchObject({
    log: { type: 9, changeCurrentPoints: -3 * gift.realPoints, exchangeRecordID: id },
    exchangeRecord: { name: gift.name, count: 3 },
  });
  expect(entries.reduce((sum, entry) => sum + entry.log.changeCurrentPoints, 0)).toBe(after.currentPoints);
  const [left] = (await ApiClient.points.getExchangeGoods({ siteID: 42, ...page })).data.items;
  expect(left?.currentCount).toBe(gift.currentCount - 3);
});

it('tells what has become of an exchange whose answer got lost', async () => {
  signInAs(sandbox, 'owner');
  const { currentPoints } = await standing();
  addFault(sandbox.world, { on: 'exchange.record.add', isCutOff: true, times: 1 });
  const request = { shopID: BUSY, exchangeGoodsID: 4250, count: 1 };
  await expect(ApiClient.points.exchangeGood(request)).rejects.toBeDefined();
  const [{ log: taken } = {}] = await log();
  expect(taken?.exchangeRecordID).toBeGreaterThan(0);
  expect((await standing()).currentPoints).toBe(currentPoints + (taken?.changeCurrentPoints ?? 0));
});

it('lets a stall put its goods into a slot that it has bought, where buyers see them', async () => {
  signInAs(sandbox, 'owner');
  const { items } = (await ApiClient.points.getAds({ siteID: 42, ...page })).data;
  const ids = items.map(({ id }) => id);
  const may = (await ApiClient.points.canBuyAds({ shopID: BUSY, pointsAdvertIDs: ids })).data.pointsAdvertIDs;
  const slot = items.find((one) => may.includes(one.id) && one.operationType === 0 && one.currentCount > 0);
  if (!slot) throw new Error('No slot is left');
  const request = { shopID: BUSY, integralAdvertID: slot.id, buyDay: slot.minBuyDay };
  const { id } = (await ApiClient.points.buyAd(request)).data;
  const { currentPoints } = await standing();
  await expect(ApiClient.points.buyAd(request)).rejects.toMatchObject({ msg: '无兑换次数' });
  expect((await standing()).currentPoints).toBe(currentPoints);

  const record = async () => (await ApiClient.points.getBoughtAdRecords({ shopID: BUSY, ...page })).data.items[0];
  expect(await record()).toMatchObject({ id, status: 2, itemNo: '' });
  const asked = { isShow: 1 as const, itemStatus: [1], shopIDs: [BUSY], ...page };
  const goods = (await ApiClient.item.getEsItemList(asked)).data.items.at(-1);
  const resAddress = goods?.item_pic_url_list.split(';')[1] ?? '';
  const advert = { shopID: BUSY, buyRecordID: id, goodsID: goods?.gid ?? 0, resAddress };
  await expect(ApiClient.points.onshelfAd({ ...advert, goodsID: 4200501 })).rejects.toMatchObject({ code: 90000 });
  await ApiClient.points.onshelfAd(advert);
  expect(await record()).toMatchObject({ id, status: 1, itemNo: goods?.item_no, adImageAddress: resAddress });

  signInAs(sandbox, 'empty-account');
  const shown = { title: 'JFDH', site_id: 42, page_type: 'app', page: 1, pageSize: 100 } as const;
  const adverts = async () => (await ApiClient.promote.getAdverts(shown)).data.items;
  expect(await adverts()).toContainEqual(expect.objectContaining({ goods_id: goods?.gid, resource_url: resAddress }));
  sandbox.world.clock.advance(slot.minBuyDay * 86400);
  signInAs(sandbox, 'owner');
  expect(await record()).toMatchObject({ id, status: 0 });
});

it('pays for each task as often as it counts on a day, and only owners', async () => {
  signInAs(sandbox, 'owner');
  const before = await standing();
  await ApiClient.points.sign({ shopID: BUSY });
  await expect(ApiClient.points.sign({ shopID: BUSY })).rejects.toMatchObject({ msg: '今日已签到' });
  const tasks = async () => (await ApiClient.points.getTodayTasks({ shopID: BUSY })).data;
  const { shareGoods } = await tasks();
  const share = async () => (await ApiClient.points.shareGood({ goodsID: 4202301 })).data.points;
  const earned: unknown[] = [];
  for (let time = 0; time <= shareGoods.max; time += 1) earned.push(await share());
  expect(earned).toEqual([...Array.from({ length: shareGoods.max }, () => shareGoods.everyPoints), 0]);
  expect(await tasks()).toMatchObject({ sign: { count: 1 }, shareGoods: { count: shareGoods.max } });
  const most = before.currentPoints + 5 + shareGoods.max * shareGoods.everyPoints;
  expect((await standing()).currentPoints).toBe(most);
  signInAs(sandbox, 'seller-one');
  expect(await share()).toBe(0);
});

it('gives nothing to a stall without a level', async () => {
  signInAs(sandbox, 'owner');
  expect(await standing(EMPTY)).toMatchObject({ level: 0, currentPoints: 0 });
  const [gift] = (await ApiClient.points.getExchangeGoods({ siteID: 52, ...page })).data.items;
  const request = { shopID: EMPTY, exchangeGoodsID: gift?.id ?? 0, count: 1 };
  await expect(ApiClient.points.exchangeGood(request)).rejects.toMatchObject({ msg: '积分兑换仅限VIP档口使用' });
});
