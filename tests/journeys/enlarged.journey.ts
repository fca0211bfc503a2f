import type { Locator } from 'playwright-core';
import { afterEach, expect, it } from 'vitest';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

/** It lies within the window's width, and nothing of its text is cut off. */
const expectWhole = (text: Locator): Promise<void> =>
  expect
    .poll(() =>
      text.evaluate((view) => {
        const { left, right } = view.getBoundingClientRect();
        return left >= 0 && right <= innerWidth && view.scrollWidth <= view.clientWidth;
      }),
    )
    .toBe(true);

const expectApart = async (one: Locator, other: Locator): Promise<void> => {
  const [a, b] = [await one.boundingBox(), await other.boundingBox()];
  if (!a || !b) throw new Error('One of them is not there');
  const isApart = a.x + a.width <= b.x || b.x + b.width <= a.x || a.y + a.height <= b.y || b.y + b.height <= a.y;
  expect(isApart, JSON.stringify([a, b])).toBe(true);
};

/** What a browser at 200 % leaves of a phone. */
const beginEnlarged = async (): Promise<OpenedApp> => {
  app = await openApp('buyer,wild', { prepare: (page) => page.setViewportSize({ width: 188, height: 406 }) });
  await closeNotices(app);
  return app;
};

it('leads from Home to the payment with everything shown twice as large', async () => {
  const { page, see, tap, waitUntilIdle } = await beginEnlarged();
  // A click would scroll to it where a thumb can't.
  await see('同意').waitFor();
  await waitUntilIdle();
  const { y = NaN, height = NaN } = (await see('同意').boundingBox()) ?? {};
  expect(y + height).toBeLessThanOrEqual(406);
  await passGuide(app);

  await tap('女装');
  await tap('推荐');
  await page.goto(`${app.address}/item-detail?id=4200112`);
  await see('加入进货车').waitFor();
  await expectWhole(page.getByText('¥205.00', { exact: true }).locator('visible=true').first());
  await tap('加入进货车');
  await tap('S 增加');
  await see('共1件').waitFor();
  await tap('加入进货车');
  await app.hear('加入进货车成功');
  await tap(/^进货车，\d+项$/);

  const plus = page.getByRole('button', { name: '增加', exact: true }).locator('visible=true').first();
  const count = page.getByLabel('数量', { exact: true }).locator('visible=true').first();
  const { x = NaN, width = NaN } = (await plus.boundingBox()) ?? {};
  expect(x + width).toBeLessThanOrEqual(188);
  const before = Number(await count.inputValue());
  await tap(plus);
  await expect.poll(async () => Number(await count.inputValue())).toBe(before + 1);
  await tap('全选');
  await waitUntilIdle();
  const sum = page.getByText('合计:').locator('visible=true').locator('xpath=following-sibling::*').last();
  await expectWhole(sum);
  await expectApart(sum, see(/^结算\(\d+\)$/));
  await expectApart(see(/进货车，选择站点$/), see('管理'));
  await tap(/^结算\(\d+\)$/);
  await tap('确定下单');
  await tap('直播卖货');
  await tap('提交认证');
  await tap('开始采购');

  await waitUntilIdle();
  await expectWhole(sum);
  await expectApart(sum, see('确认支付'));
  await tap('阅读并同意协议');
  await tap('确认支付');
  await see('立即支付').waitFor();
  expect(app.errors).toEqual([]);
});

it('tells how much money there is, and what it was paid for, with everything shown twice as large', async () => {
  const { page, tap, address } = await beginEnlarged();
  const first = (text: RegExp): Locator => page.getByText(text).locator('visible=true').first();
  await passGuide(app);
  await page.goto(`${address}/user-balance`);
  await tap('关闭');
  await expectWhole(first(/^\d+\.\d\d$/));
  await page.goto(`${address}/bill-list`);
  await expectWhole(first(/^代发 \d/));
  await expectWhole(first(/^-?\d+\.\d\d$/));
  expect(app.errors).toEqual([]);
});
