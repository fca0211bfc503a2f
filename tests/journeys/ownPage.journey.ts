import { afterEach, expect, it } from 'vitest';
import { accountOfScenario } from '../../sandbox/world/accounts';
import { followedIds, type Followed } from '../../sandbox/world/follows';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

const countOnServer = (what: Followed): number => {
  const { world } = app.sandbox;
  const buyer = accountOfScenario(world, 'buyer-full');
  return buyer ? followedIds(world, buyer, what).length : 0;
};

it('leads from the own page to follows and history, which all tell the same', async () => {
  app = await openApp('buyer-full');
  const { page, see, tap } = app;
  await closeNotices(app);
  await passGuide(app);
  await tap('我的');
  await tap('关注 36');

  await tap('档口');
  await tap(app.inReach(page.getByText('取消关注')).first());
  await expect.poll(() => countOnServer('stalls')).toBe(13);

  // Quick taps on the factory's page: the last one counts, and the list below shows it.
  await tap('工厂');
  await page.getByText('已收藏', { exact: true }).first().waitFor();
  await tap(app.inReach(page.getByText(/服饰制造有限公司$|制衣厂$/)).first());
  const name = page.getByRole('button', { name: /，(已)?收藏$/ });
  for (let tap = 0; tap < 3; tap += 1) await name.click();
  await expect.poll(() => countOnServer('factories')).toBe(4);
  await app.goBack();
  await see('收藏').waitFor();

  await app.goBack();
  await tap('足迹 45');
  await tap('编辑');
  await tap(app.inReach(page.getByLabel(/^选择/)).first());
  await tap('删除');
  await app.hear('删除成功');
  await app.goBack();
  await see('足迹 44').waitFor();
  expect(app.errors).toEqual([]);
});

it('opens the orders with the chosen tab in full sight', async () => {
  app = await openApp('buyer-full');
  const { page, see, tap, waitUntilIdle } = app;
  await closeNotices(app);
  await passGuide(app);
  await tap('我的');
  await tap(/^交易成功/);
  await see('我的订单').waitFor();
  await waitUntilIdle();
  const tab = await app
    .inReach(page.getByRole('tab', { selected: true }))
    .last()
    .boundingBox();
  const filter = await see('筛选').boundingBox();
  expect(tab?.x).toBeGreaterThanOrEqual(0);
  expect((tab?.x ?? NaN) + (tab?.width ?? NaN)).toBeLessThanOrEqual(filter?.x ?? NaN);
});
