import { afterEach, expect, it } from 'vitest';
import { accountOfScenario } from '../../sandbox/world/accounts';
import { addFault, clearFaults } from '../../sandbox/world/faults';
import { getLayoutShifts, watchMoves } from './layoutShifts';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

it('moves nothing under a thumb while a slow network answers', async () => {
  app = await openApp('buyer-full', { prepare: watchMoves });
  const { page, sandbox, see, waitUntilIdle, tap } = app;
  const { world } = sandbox;
  await closeNotices(app);
  await passGuide(app);
  await waitUntilIdle();

  const moves: Record<string, string[]> = {};
  /** From a tap until everything has come. */
  const walk = async (road: string, target: Parameters<typeof tap>[0], until: string | RegExp): Promise<void> => {
    addFault(world, { delay: 1 });
    await tap(target);
    await see(until).waitFor();
    await waitUntilIdle();
    moves[road] = await getLayoutShifts(page);
    clearFaults(world);
  };

  await walk('own page', '我的', '活动');
  // Whoever has said what they sell is not asked again.
  const buyer = accountOfScenario(world, 'buyer-full');
  if (buyer) buyer.seller = { type: 1, remark: '' };
  await walk('my orders', '全部订单', '包裹1');
  await walk('an order', '包裹1', '订单编号');
  await app.goBack();
  await app.goBack();
  await walk('cart', '进货车', '全选');
  await tap('全选');
  await tap(/^结算/);
  await walk('a new order', '确定下单', /订单信息$/);
  await app.goBack();
  await tap('首页');
  await tap(/^搜索商品/);
  await page.getByRole('textbox').locator('visible=true').last().fill('大衣');
  await walk('search', '大码毛呢大衣', '推荐类目');
  await walk('a goods', app.inReach(page.getByRole('button', { name: /^\[/ })).first(), '规格选择');
  await walk('a stall', '进店', '联系档口');
  expect(moves).toEqual(Object.fromEntries(Object.keys(moves).map((road) => [road, []])));
  expect(app.errors).toEqual([]);
});
