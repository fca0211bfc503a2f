import { afterEach, beforeEach, expect, it } from 'vitest';
import type { CartEntry } from '../../sandbox/world/cart';
import { addFault, clearFaults } from '../../sandbox/world/faults';
import { cartOnServer, expectTotal, skuLabel, swipeRow } from './cartSteps';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide, signIn } from './steps';

let app: OpenedApp;

const onServer = (): CartEntry[] => cartOnServer(app, 'buyer-full', 42);

const tickBox = (place: number) => app.tap(app.inReach(app.page.getByRole('checkbox')).nth(place));
const callsOf = (action: string): number => app.sandbox.calls.filter((call) => call.endsWith(action)).length;

beforeEach(async () => {
  app = await openApp();
  await closeNotices(app);
  await passGuide(app);
  await app.tap('进货车');
  await signIn(app, '13800000001');
  await app.see('广州进货车，选择站点').waitFor();
  await app.see(/^\[.*\] /).waitFor();
});

afterEach(async () => {
  expect(app.errors).toEqual([]);
  await app.close();
});

it('takes a buyer from the login to the order, with the server’s own sums', async () => {
  const stall = onServer()[0]?.goods.stall;
  const ofStall = (): CartEntry[] => onServer().filter(({ goods }) => goods.stall === stall);
  await tickBox(0);
  await expectTotal(app, ofStall);

  // Ten quick presses are one change.
  const plus = app.page.getByLabel('增加').locator('visible=true').first();
  await plus.evaluate(async (button: HTMLElement) => {
    for (let press = 0; press < 10; press += 1) {
      button.click();
      await new Promise(requestAnimationFrame);
    }
  });
  await expect.poll(() => ofStall()[0]?.count).toBe(13);
  expect(callsOf('cart.put')).toBe(1);
  await expectTotal(app, ofStall);

  // One that fails is said to have failed, and taken back.
  addFault(app.sandbox.world, { on: 'cart.put', code: 90000, msg: '系统繁忙' });
  await app.tap(plus);
  await app.see('系统繁忙').waitFor();
  expect(await app.page.getByLabel('数量').first().inputValue()).toBe('13');
  clearFaults(app.sandbox.world);

  await app.tap(`结算(${ofStall().length})`);
  await app.see(/OrderConfirmScreen|确认订单/).waitFor();
  await app.goBack();
  await expectTotal(app, ofStall);
});

it('keeps what is left after lines were deleted, through a restart and without a network', async () => {
  const [first, second, ...rest] = onServer();
  await swipeRow(app, skuLabel(second));
  await app.tap('删除');
  await expect.poll(() => onServer().length).toBe(rest.length + 1);
  await app.tap('管理');
  await tickBox(1);
  await app.tap('删除');
  await expect.poll(() => onServer().map(({ id }) => id)).toEqual(rest.map(({ id }) => id));
  await app.see(skuLabel(first)).waitFor({ state: 'hidden' });
  await app.see('管理').waitFor();

  addFault(app.sandbox.world, { isCutOff: true });
  await app.page.reload();
  await app.tap('进货车');
  await app.see('网络竟然崩溃了').waitFor();
  clearFaults(app.sandbox.world);
  await app.tap('重新加载');
  await app.see(skuLabel(rest[0])).waitFor();
  await tickBox(0);
  // The stall's other lines can't be ordered.
  await expectTotal(app, () => rest.slice(0, 2));
});

it('has left the tab, too, what was deleted in a cart above it', async () => {
  const [first, second] = onServer();
  await app.tap('首页');
  await app.see('猜你喜欢').waitFor();
  await app.tap(app.inReach(app.page.getByText(/^\[/)).first());
  await app.tap(/^进货车，\d+项/);
  await swipeRow(app, skuLabel(first));
  await app.tap('删除');
  await app.see(skuLabel(first)).waitFor({ state: 'hidden' });
  await app.goBack();
  await app.see('规格选择').waitFor();
  await app.goBack();
  await app.tap('进货车');
  await app.see(skuLabel(second)).waitFor();
  expect(await app.see(skuLabel(first)).count()).toBe(0);
});
