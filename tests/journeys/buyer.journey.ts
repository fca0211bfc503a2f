import { afterEach, expect, it } from 'vitest';
import { EGoodsTag } from '@/framework/config/enums/goods';
import { addFault } from '../../sandbox/world/faults';
import { goodsOfSite, type Goods } from '../../sandbox/world/goods/goods';
import { skuLines } from '../../sandbox/world/goods/skuLines';
import { cartOnServer, expectTotal, skuLabel, swipeRow } from './cartSteps';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide, signIn } from './steps';

const HANGZHOU = 43;

let app: OpenedApp;

afterEach(() => app.close());

const lines = () => cartOnServer(app, 'empty-account', HANGZHOU);
const cartLines = () => lines().map(({ color, size, count }) => [color, size, count]);

/** It has a video, two colours of two sizes, and all of them can be ordered. */
const isWanted = (goods: Goods): boolean =>
  goods.hasVideo &&
  goods.colours.length > 1 &&
  goods.sizes.length > 1 &&
  goods.isOnSale &&
  goods.stall.dropship.isExists &&
  !goods.stall.dropship.isOutOfService &&
  !goods.tags.includes(EGoodsTag.PRESELL) &&
  skuLines(app.sandbox.world, goods).every(({ num, supplyChain }) => num > 20 && supplyChain.length === 0);

/** Scrolls on until the list has wanted goods, and taps them. */
const openWanted = async (): Promise<Goods> => {
  const wanted = goodsOfSite(app.sandbox.world, HANGZHOU).filter(isWanted);
  const cards = app.page
    .getByTestId('waterfall')
    .last()
    .getByRole('button', { name: /^\s*\[/ });
  await app.page.mouse.move(180, 500);
  for (let turn = 0; turn < 30; turn += 1) {
    await app.waitUntilIdle();
    const names = await cards.allInnerTexts();
    const goods = wanted.find(({ itemNo, title }) => names.some((name) => name.endsWith(`${itemNo} ${title}`)));
    if (goods) {
      await app.tap(cards.filter({ hasText: `${goods.itemNo} ${goods.title}` }));
      return goods;
    }
    await app.page.mouse.wheel(0, 500);
  }
  throw new Error('The list has none of the wanted goods');
};

it('leads a new buyer from the first start to a cart that is still there the next day', async () => {
  app = await openApp();
  const { page, see, tap } = app;
  await closeNotices(app);
  await passGuide(app);
  await tap(app.inReach(page.getByLabel('更多', { exact: true })).first());
  await tap('切换');
  await tap('杭州');
  await tap('女装');
  await see('查看更多').waitFor();

  const { colours, sizes, title } = await openWanted();
  const [[color = '', other = ''], [size = '', large = '']] = [colours, sizes];
  await tap('播放视频');
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0);
  // The controls hide by themselves, on a busy machine before the tap.
  await expect
    .poll(async () => {
      if (await see('显示播放控件').isVisible()) await tap('显示播放控件');
      await see('退出视频')
        .click({ timeout: 1500 })
        .catch(() => undefined);
      return page.locator('video').count();
    })
    .toBe(0);
  await tap('图片');
  await app.waitUntilIdle();
  await page.mouse.move(180, 200);
  await page.mouse.wheel(375, 0);
  await app.waitUntilIdle();
  await tap('宝贝图片 2');
  await see(/^3\/\d+$/).waitFor();
  await page.keyboard.press('Escape');

  // Who isn't signed in yet chooses right after.
  await tap('加入进货车');
  await signIn(app, '13800000000');
  await tap(`${size} 增加`);
  await tap(`${large} 数量`);
  await page.keyboard.type('12');
  await tap(page.getByRole('tab', { name: other }));
  await tap(`${size} 增加`);
  await tap(`${size} 增加`);
  await tap('加入进货车');
  await app.hear('加入进货车成功');
  expect(cartLines()).toEqual([
    [other, size, 2],
    [color, large, 12],
    [color, size, 1],
  ]);

  await tap('进货车，3项');
  await tap('全选');
  await expectTotal(app, lines);
  await tap(app.inReach(page.getByLabel('修改颜色尺码')).first());
  await tap(large);
  await tap('确定');
  await expect.poll(cartLines).toContainEqual([other, large, 2]);
  const count = app.inReach(page.getByLabel('数量')).first();
  await tap(count);
  await count.fill('7');
  await tap(app.inReach(page.getByLabel('增加')).first());
  await expect.poll(cartLines).toContainEqual([other, large, 8]);
  await swipeRow(app, skuLabel({ color, size }));
  await tap('删除');
  await expect.poll(cartLines).toEqual([
    [other, large, 8],
    [color, large, 12],
  ]);
  await expectTotal(app, lines);
  await tap('结算(2)');
  await see(/OrderConfirmScreen|确认订单/).waitFor();
  await app.goBack();
  await expectTotal(app, lines);

  // The advert that was kept is of another site: the tabs are there at once.
  await page.goto(app.address);
  await tap('进货车');
  await see('杭州进货车，选择站点').waitFor();
  await see(skuLabel({ color, size: large })).waitFor();
  await tap('全选');
  await expectTotal(app, lines);

  // On a slow network the sheet is asked for before the goods are there.
  addFault(app.sandbox.world, { on: 'goods', delay: 1 });
  await tap(new RegExp(title));
  await tap('加入进货车');
  await tap(`${size} 增加`);
  await tap('加入进货车');
  await expect.poll(cartLines).toContainEqual([color, size, 1]);
  expect(app.errors).toEqual([]);
});
