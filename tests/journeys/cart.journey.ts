import { afterEach, beforeEach, expect, it } from 'vitest';
import { accountOfScenario } from '../../sandbox/world/accounts';
import { cartOf, type CartEntry } from '../../sandbox/world/cart';
import { addFault, clearFaults } from '../../sandbox/world/faults';
import { findSku } from '../../sandbox/world/goods/skuLines';
import { unitPrice } from '../../sandbox/world/prices';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide, signIn } from './steps';

let app: OpenedApp;

/** What the platform has in the buyer's cart of a site, the latest first. */
const onServer = (zdid = 42): CartEntry[] => {
  const user = accountOfScenario(app.sandbox.world, 'buyer-full');
  return user ? cartOf(app.sandbox.world, user).filter(({ goods }) => goods.stall.zdid === zdid) : [];
};

/** What an order of these lines costs, in yuan. */
const priceOf = (lines: readonly CartEntry[]): string => {
  const fen = lines.map(({ goods, color, size, count }) => {
    const sku = findSku(app.sandbox.world, goods, color, size);
    return sku ? (unitPrice(sku, count) - goods.stall.discount * 100) * count : NaN;
  });
  return `合计:¥${(fen.reduce((sum, line) => sum + line, 0) / 100).toFixed(2)}`;
};

const shownTotal = async (): Promise<string> =>
  (await app.page.getByText('合计:').locator('visible=true').locator('..').innerText()).replaceAll(/\s/g, '');

const expectTotal = (lines: () => readonly CartEntry[]) =>
  expect.poll(async () => [await shownTotal()], { timeout: 5000 }).toEqual([priceOf(lines())]);

const tickBox = (place: number) => app.page.getByRole('checkbox').locator('visible=true').nth(place).click();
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
  await expectTotal(ofStall);

  // Ten quick presses are one change.
  const plus = app.page.getByLabel('增加').locator('visible=true').first();
  for (let press = 0; press < 10; press += 1) await plus.click();
  await expect.poll(() => ofStall()[0]?.count).toBe(13);
  expect(callsOf('cart.put')).toBe(1);
  await expectTotal(ofStall);

  // One that fails is said to have failed, and taken back.
  addFault(app.sandbox.world, { on: 'cart.put', code: 90000, msg: '系统繁忙' });
  await plus.click();
  await app.see('系统繁忙').waitFor();
  expect(await app.page.getByLabel('数量').first().inputValue()).toBe('13');
  clearFaults(app.sandbox.world);

  await app.tap(`结算(${ofStall().length})`);
  await app.see(/OrderConfirmScreen|确认订单/).waitFor();
  await app.page.goBack();
  await expectTotal(ofStall);
});

/** Draws a row aside, to what lies behind its right end. */
const swipe = async (text: string): Promise<void> => {
  const box = await app.see(text).boundingBox();
  const [x, y] = [(box?.x ?? 0) + 100, (box?.y ?? 0) + 10];
  await app.page.mouse.move(x, y);
  await app.page.mouse.down();
  await app.page.mouse.move(x - 140, y, { steps: 10 });
  await app.page.mouse.up();
};

it('keeps what is left after lines were deleted, through a restart and without a network', async () => {
  const [first, second, ...rest] = onServer();
  await swipe(`${second?.color}、${second?.size}`);
  await app.tap('删除');
  await expect.poll(() => onServer().length).toBe(rest.length + 1);
  await app.tap('管理');
  await tickBox(1);
  await app.tap('删除');
  await expect.poll(() => onServer().map(({ id }) => id)).toEqual(rest.map(({ id }) => id));
  await app.see(`${first?.color}、${first?.size}`).waitFor({ state: 'hidden' });
  await app.see('管理').waitFor();

  addFault(app.sandbox.world, { isCutOff: true });
  await app.page.reload();
  await app.tap('进货车');
  await app.see('网络竟然崩溃了').waitFor();
  clearFaults(app.sandbox.world);
  await app.tap('重新加载');
  await app.see(`${rest[0]?.color}、${rest[0]?.size}`).waitFor();
  await tickBox(0);
  // The stall's other lines can't be ordered.
  await expectTotal(() => rest.slice(0, 2));
});
