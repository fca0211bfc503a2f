import { expect } from 'vitest';
import { accountOfScenario } from '../../sandbox/world/accounts';
import { cartOf, type CartEntry } from '../../sandbox/world/cart';
import { findSku } from '../../sandbox/world/goods/skuLines';
import { unitPrice } from '../../sandbox/world/prices';
import type { OpenedApp } from './openApp';

/** What the platform has in somebody's cart of a site, the latest first. */
export const cartOnServer = ({ sandbox: { world } }: OpenedApp, scenario: string, zdid: number): CartEntry[] => {
  const user = accountOfScenario(world, scenario);
  return user ? cartOf(world, user).filter(({ goods }) => goods.stall.zdid === zdid) : [];
};

/** What a row of the cart calls its colour and size. */
export const skuLabel = (sku?: { color: string; size: string }): string => `${sku?.color}、${sku?.size}，修改颜色尺码`;

/** What an order of these lines costs, in yuan. */
const priceOf = ({ sandbox }: OpenedApp, lines: readonly CartEntry[]): string => {
  const fen = lines.map(({ goods, color, size, count }) => {
    const sku = findSku(sandbox.world, goods, color, size);
    return sku ? (unitPrice(sku, count) - goods.stall.discount * 100) * count : NaN;
  });
  return `合计:¥${(fen.reduce((sum, line) => sum + line, 0) / 100).toFixed(2)}`;
};

const shownTotal = async ({ page }: OpenedApp): Promise<string> =>
  (await page.getByText('合计:').locator('visible=true').locator('..').innerText()).replaceAll(/\s/g, '');

/** The foot of the cart comes to what the platform charges for these lines. */
export const expectTotal = (app: OpenedApp, lines: () => readonly CartEntry[]): Promise<void> =>
  expect.poll(async () => [await shownTotal(app)]).toEqual([priceOf(app, lines())]);

/** Draws a row of the cart aside, to what lies behind its right end. */
export const swipeRow = async ({ page, placeOf }: OpenedApp, text: string): Promise<void> => {
  const row = await placeOf(text);
  const [x, y] = [row.x + 100, row.y + 10];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x - 140, y, { steps: 10 });
  await page.mouse.up();
};
