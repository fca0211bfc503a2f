import { afterEach, expect, it } from 'vitest';
import { SMS_CODE } from '../../sandbox/world/accounts';
import { cartOnServer } from './cartSteps';
import { openApp, type OpenedApp } from './openApp';

let app: OpenedApp;

afterEach(() => app.close());

/** Closes what nobody looked for. */
const passNotice = async (name: string): Promise<void> => {
  const { page } = app;
  await page.keyboard.press('Enter');
  if (name !== '下一步') return;
  // This mark leads on to the menu, which has one of its own.
  const mark = page.getByRole('dialog', { name: '在这里切换站点' });
  await mark.waitFor();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await mark.waitFor({ state: 'hidden' });
  await page.keyboard.press('Escape');
  await page.getByRole('dialog', { name: '更多', exact: true }).waitFor({ state: 'hidden' });
};

/** Walks on with the Tab key to what has this name; `steps` are as many as somebody has the patience for. */
const walkTo = async (name: string | RegExp, steps = 60): Promise<void> => {
  const passed: string[] = [];
  while (passed.length < steps) {
    await app.page.keyboard.press('Tab');
    const found = await app.page.evaluate(() => {
      const element = document.activeElement as HTMLElement | null;
      const words = element?.getAttribute('aria-label') ?? element?.getAttribute('placeholder') ?? element?.innerText;
      return (words ?? '').trim();
    });
    if (typeof name === 'string' ? found === name : name.test(found)) return;
    if (['知道了', '下次再说', '下一步'].includes(found)) await passNotice(found);
    else passed.push(found.slice(0, 20));
  }
  throw new Error(`${name} is out of reach behind ${passed.join(' | ')}`);
};

const press = async (name: string | RegExp): Promise<void> => {
  await walkTo(name);
  await app.page.keyboard.press('Enter');
};

it('leads from the first start through signing in by code to a full cart, by keyboard alone', async () => {
  app = await openApp();
  const { page, see } = app;
  await see('同意').waitFor();
  await press('同意');
  await see('跳过').waitFor();
  await press('跳过');
  await see('猜你喜欢').waitFor();
  await app.settle();
  await press(/^\[/);
  await see('加入进货车').waitFor();
  // Not every goods of the feed can be ordered; this one can.
  await page.goto(`${app.address}/item-detail?id=4200112`);
  await see('加入进货车').waitFor();
  await press('加入进货车');
  await see('请先登录').waitFor();
  await walkTo('请输入手机号');
  await page.keyboard.type('13800000001');
  await press(/已阅读并同意/);
  await press('获取验证码');
  await walkTo('滑块，滑到最右端');
  for (let step = 0; step < 12; step += 1) await page.keyboard.press('ArrowRight');
  await see('验证码已发送至 13800000001').waitFor();
  await walkTo('6位数字');
  await page.keyboard.type(SMS_CODE);
  await see('选择颜色尺码').waitFor();
  await press(/增加$/);
  await press('加入进货车');
  await see('选择颜色尺码').waitFor({ state: 'hidden' });
  expect(cartOnServer(app, 'buyer-full', 42)[0]).toMatchObject({ goods: { gid: 4200112 }, count: 1 });
  await press(/^进货车/);
  await see('管理').waitFor();
  expect(app.errors).toEqual([]);
});
