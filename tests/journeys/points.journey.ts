import { afterEach, expect, it } from 'vitest';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

it('earns points by signing in and sharing, and spends them on an advert and a gift', async () => {
  app = await openApp('owner');
  const { page, see, tap, inReach } = app;
  await closeNotices(app);
  await passGuide(app);
  await tap('我的');
  await tap('档口积分');

  const points = async (): Promise<number> => {
    await app.waitUntilIdle();
    return Number(await inReach(page.locator(':text("可用积分:") + *')).textContent());
  };
  const before = await points();
  await tap('攒积分');
  await tap('每日签到 签到');
  await see('每日签到(1/1)').waitFor();
  await tap('每日分享店铺 去分享');
  await tap('微信好友');
  await tap('分享');
  await app.hear('分享成功');
  await expect.poll(points).toBe(before + 10);

  await tap('每日新款推荐 立即兑换');
  await tap('确认兑换');
  const goods = inReach(page.getByRole('checkbox')).first();
  const title = (await goods.getAttribute('aria-label'))?.replace('选择', '') ?? '';
  await tap(goods);
  await tap('第2张图');
  await tap('确定并上架');
  await app.hear('上架成功');
  await tap('我的广告');
  await see(title).waitFor();
  expect(app.sandbox.calls.filter((call) => call.endsWith('buy.ad'))).toHaveLength(1);
  await app.goBack();

  await tap('礼品卡劵');
  await tap('顺丰运费券10元 立即兑换');
  await tap('确认兑换');
  const code = /\d{8,}/.exec((await see(/兑换码：\d+/).textContent()) ?? '')?.[0];
  await tap('复制');
  await tap('变动明细');
  await see(`兑换码：${code}`).waitFor();
  expect(app.errors).toEqual([]);
});
