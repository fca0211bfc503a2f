import { afterEach, expect, it } from 'vitest';
import { accountOfScenario, type Account } from '../../sandbox/world/accounts';
import { cartOf, removeFromCart } from '../../sandbox/world/cart';
import { addFault } from '../../sandbox/world/faults';
import { paymentOf } from '../../sandbox/world/trade/amounts';
import type { Order } from '../../sandbox/world/trade/Order';
import { ordersOf } from '../../sandbox/world/trade/orderBook';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide } from './steps';

let app: OpenedApp;

afterEach(async () => {
  expect(app.errors).toEqual([]);
  await app.close();
});

const yuan = (orders: readonly Order[]): string =>
  `¥${(orders.reduce((sum, order) => sum + paymentOf(order), 0) / 100).toFixed(2)}`;

it('takes goods of two sites from the cart to their payment, although the answer gets lost', async () => {
  app = await openApp('buyer-full,joint-cart');
  const { page, sandbox, see, tap, waitUntilIdle } = app;
  const buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  // Buyers of this site have to choose more.
  const others = cartOf(sandbox.world, buyer).filter(({ goods }) => goods.stall.zdid === 48);
  removeFromCart(
    sandbox.world,
    buyer,
    others.map(({ id }) => id),
  );
  await closeNotices(app);
  await passGuide(app);

  await tap('进货车');
  await tap('全选');
  await tap(/^结算\(\d+\)$/);
  await tap('确定下单');
  await tap('直播卖货');
  await tap('提交认证');
  await tap('开始采购');

  await tap(/^收货人 林晓雯.*更换地址$/);
  await tap('许安然');
  await see(/^收货人 许安然.*更换地址$/).waitFor();
  const choose = (name: string) => tap(app.inReach(page.getByText(name, { exact: true })).first());
  await choose('代发团队');
  await tap('广州小分队');
  await waitUntilIdle();
  await choose('代发小礼品');
  await tap('感谢卡 增加');
  await tap('确定');
  await see('共1件 ¥0.20').waitFor();
  await waitUntilIdle();

  const before = ordersOf(sandbox.world, buyer);
  const inCart = cartOf(sandbox.world, buyer).length;
  addFault(sandbox.world, { on: 'agencyorder.order.add', times: 1, isCutOff: true });
  await tap('阅读并同意协议');
  await tap('确认支付');
  await see('立即支付').waitFor();

  const orders = ordersOf(sandbox.world, buyer).filter((order) => !before.includes(order));
  expect(new Set(orders.map(({ zdid, receiver }) => `${zdid} ${receiver}`))).toEqual(
    new Set(['42 许安然', '52 许安然']),
  );
  expect(orders).toHaveLength(2);
  await expect.poll(async () => (await page.innerText('body')).replaceAll(/\s/g, '')).toContain(yuan(orders));
  const ordered = orders.flatMap(({ parcels }) => parcels.flatMap(({ pieces }) => pieces));
  expect(new Set(ordered.map(({ ware }) => ware.kind))).toEqual(new Set(['Goods', 'Gift']));
  expect(cartOf(sandbox.world, buyer).length).toBeLessThan(inCart);
});
