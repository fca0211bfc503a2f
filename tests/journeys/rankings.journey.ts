import { afterEach, expect, it } from 'vitest';
import { boardsOf, type Board } from '../../sandbox/world/stalls/rankings';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

/** A stall of the board whose row stands in the middle of the screen. */
const inSight = async ({ places }: Board) => {
  for (const { stall } of places) {
    const row = app.page.getByRole('button', { name: stall.shopName }).last();
    const box = (await row.count()) > 0 ? await row.boundingBox() : undefined;
    if (box && box.x >= 0 && box.y > 250 && box.y < 550) return { row, name: stall.shopName, top: box.y };
  }
  throw new Error('No stall of the board is in sight');
};

/** Opens a stall of the board and comes back to where it was. */
const visitOne = async (board: Board): Promise<void> => {
  await app.waitUntilIdle();
  const { row, name, top } = await inSight(board);
  await app.tap(row);
  await app.page.getByRole('heading', { name, exact: true }).waitFor();
  await app.waitUntilIdle();
  await app.tap('返回');
  await app.waitUntilIdle();
  expect((await row.boundingBox())?.y).toBeCloseTo(top, 0);
};

it('leads from the channels and from the categories to the rankings, and from a stall back to its place', async () => {
  app = await openApp('buyer-full');
  const { page, tap, waitUntilIdle } = app;
  await closeNotices(app);
  await passGuide(app);
  const [first, ...others] = boardsOf(app.sandbox.world, 42, 'category');
  const other = others[2];
  if (!first || !other) throw new Error('The site ranks no categories');

  await tap('档口排行榜');
  await tap('类目榜');
  await tap(other.title);
  await waitUntilIdle();
  await page.mouse.move(250, 500);
  await page.mouse.wheel(0, 1200);
  await visitOne(other);

  await tap('返回');
  await tap('商品分类');
  await tap(`${first.title}榜`);
  await visitOne(first);
  await tap('筛选');
  await tap(other.title);
  await visitOne(other);
  expect(app.errors).toEqual([]);
});
