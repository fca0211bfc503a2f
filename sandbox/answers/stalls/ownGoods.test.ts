import { beforeEach, expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import type { SkuLine } from '@/framework/api/records/goods';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { goodsOfStall, type Goods } from '../../world/goods/goods';
import { isShort } from '../../world/goods/outOfStock';
import { findStall } from '../../world/stalls/stalls';

const BUSY = 42023;
const shopId = BUSY;

const sandbox = startSandbox();

let goods: Goods;
beforeEach(() => {
  const stall = findStall(sandbox.world, BUSY);
  const found = stall && goodsOfStall(sandbox.world, stall).find((one) => one.isOnSale && !isShort(sandbox.world, one));
  if (!found) throw new Error('The stall has nothing to sell');
  goods = found;
});

const sheet = async (): Promise<SkuLine[]> =>
  (await ApiClient.item.getItemSkuV2({ gids: String(goods.gid) })).data.items[0]?.sku ?? [];

const inCart = async () =>
  (await ApiClient.cart.getCartList({ siteID: 42 })).data.items
    .flatMap(({ cartInfos }) => cartInfos)
    .find(({ goodsID }) => goodsID === goods.gid);

const managed = async (itemStatus: 1 | -1) => {
  const asked = { itemStatus: [itemStatus], page: 1, pageSize: 200, shopId };
  return (await ApiClient.item.getEsShopGoodsList(asked)).data.items.find(({ gid }) => gid === goods.gid);
};

it('shows buyers the prices and the stock that the owner has just set, in the sheet, the cart and the page', async () => {
  const [line] = await sheet();
  if (!line) throw new Error('No colour and size');
  const { skuid, color, size } = line;
  signInAs(sandbox, 'empty-account');
  await ApiClient.cart.putCartItem({ siteID: 42, goodsInfos: [{ goodsID: goods.gid, color, size, count: 2 }] });

  signInAs(sandbox, 'owner');
  await ApiClient.item.updateGoodsPrice({ gid: goods.gid, skus: [{ skuid, pifaPrice: 19.99 }] });
  const key = `${goods.gid}#${color}#${size}`;
  await ApiClient.warehouse.addOutofstockBatch({ goodsID: goods.gid, skus: [key] });
  expect((await ApiClient.warehouse.getOutofstockList({ skus: [key] })).data.items).toEqual([{ sku: key }]);
  expect(await managed(1)).toMatchObject({ lowestPrice: 19.99, stock_status: 1 });

  signInAs(sandbox, 'empty-account');
  expect((await sheet()).find((one) => one.skuid === skuid)?.pifaPrice).toBe(19.99);
  expect(await inCart()).toMatchObject({ skuPrice: 1999, isOutOfStock: true });
  const page = await ApiClient.item.getItemDetail({ goodsID: String(goods.gid), terminalID: '' });
  expect(page.data.item_price_pifa).toBe(19.99);

  signInAs(sandbox, 'owner');
  await ApiClient.warehouse.deleteOutofstockBatch({ goodsID: goods.gid, skus: [key] });
  signInAs(sandbox, 'empty-account');
  expect(await inCart()).toMatchObject({ isOutOfStock: false });
});

it('moves goods between the shelf and the back room, for the owner and for buyers', async () => {
  signInAs(sandbox, 'owner');
  const put = (item_status: 1 | -1) => ApiClient.item.updateItemStatusV2({ list: [{ gid: goods.gid, item_status }] });
  await put(-1);
  expect([await managed(1), (await managed(-1))?.item_delist_time]).toEqual([undefined, expect.stringMatching(/^20/)]);
  await expect(ApiClient.item.getItemDetail({ goodsID: String(goods.gid), terminalID: '' })).rejects.toMatchObject({
    code: 100200,
  });
  await put(1);
  expect((await managed(1))?.gid).toBe(goods.gid);
});

it.each([Number.NaN, 0, -5, 12.345])('keeps every price where one of them is %s', async (pifaPrice) => {
  signInAs(sandbox, 'owner');
  const before = await sheet();
  const skus = before.map(({ skuid }, index) => ({ skuid, pifaPrice: index === 0 ? 30 : pifaPrice }));
  await expect(ApiClient.item.updateGoodsPrice({ gid: goods.gid, skus })).rejects.toMatchObject({ code: 90000 });
  expect(await sheet()).toEqual(before);
});

it('lets nobody else look at a stall from behind the counter, or change anything there', async () => {
  const [line] = await sheet();
  const skus = [`${goods.gid}#${line?.color}#${line?.size}`];
  const days = { shopID: BUSY, siteID: 42, startTime: 20260101, endTime: 20260131 };
  const period = { shop_id: shopId, start: '20260101', end: '20260131' };
  const batch = { shopID: BUSY, preparedSKUs: [{ id: '1', count: 1 }] };
  const page = { page: 1, pageSize: 10 };
  const calls = {
    goods: () => ApiClient.item.getEsShopGoodsList({ shopId }),
    price: () => ApiClient.item.updateGoodsPrice({ gid: goods.gid, skus: [{ skuid: line?.skuid ?? 0, pifaPrice: 1 }] }),
    shelf: () => ApiClient.item.updateItemStatusV2({ list: [{ gid: goods.gid, item_status: -1 }] }),
    pin: () => ApiClient.item.addItemRecommend({ gids: [goods.gid] }),
    outOfStock: () => ApiClient.warehouse.addOutofstockBatch({ goodsID: goods.gid, skus }),
    detail: () => ApiClient.seller.shopDetail({ shop_id: shopId }),
    update: () => ApiClient.seller.updateShop({ shop_id: shopId, data: [{ field: 'qq', value: '1' }] }),
    reviews: () => ApiClient.seller.updateApplyResult({ shop_id: shopId }),
    stock: () => ApiClient.seller.getStockList({ ...page, shopID: BUSY, status: 2 }),
    cancelled: () => ApiClient.seller.getStockCanceledList({ ...page, shopID: BUSY, status: 8 }),
    stockCount: () => ApiClient.seller.getStockCount({ shopID: shopId, statuses: '2' }),
    prepare: () => ApiClient.seller.setStockPrepared(batch),
    runOut: () => ApiClient.seller.setOutOfStock(batch),
    endSale: () => ApiClient.seller.setSkuShopSelling(batch),
    visitors: () => ApiClient.seller.shopFlow(period),
    uploads: () => ApiClient.seller.dataUploadTrend(period),
    top: () => ApiClient.seller.uploadData(period),
    chart: () => ApiClient.seller.shopFlowStatistics({ shop_id: shopId, start_date: '20260101', end_date: '20260131' }),
    days: () => ApiClient.shop_data.getShopDataStatistics({ shop_id: BUSY, last_day: 7, page: 1, size: 7 }),
    channels: () => ApiClient.log.getShareLogByDay(days),
    customers: () => ApiClient.log.getShareLogByShop({ ...days, ...page, fields: ['id'] }),
    points: () => ApiClient.points.getShopPointsInfo({ shopID: shopId }),
    tasks: () => ApiClient.points.getTodayTasks({ shopID: shopId }),
    pointsLog: () => ApiClient.points.getPointsDetails({ ...page, shopID: BUSY }),
    sign: () => ApiClient.points.sign({ shopID: BUSY }),
    buySlot: () => ApiClient.points.buyAd({ shopID: BUSY, integralAdvertID: 4201, buyDay: 3 }),
    slots: () => ApiClient.points.getBoughtAdRecords({ ...page, shopID: BUSY }),
    gift: () => ApiClient.points.exchangeGood({ shopID: BUSY, exchangeGoodsID: 4250, count: 1 }),
  };
  signInAs(sandbox, 'seller-one');
  for (const [name, call] of Object.entries(calls)) {
    const refused = await call().then(
      () => 'answered',
      ({ msg }: { msg: string }) => msg,
    );
    expect([name, refused]).toEqual([name, '您不是该档口的店主']);
  }
});
