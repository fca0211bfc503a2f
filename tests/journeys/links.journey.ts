import type { FrameLocator } from 'playwright-core';
import { afterEach, expect, it } from 'vitest';
import { openApp, type OpenedApp } from './openApp';
import { videoOf, pictureOf } from './qrCodes';
import { passGuide } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

const start = async (flags?: string[]): Promise<void> => {
  app = await openApp('guest', { flags });
  await passGuide(app);
};

const site = (path: string): string => `${app.address}/sandbox/pages${path}`;

const follow = (url: string): Promise<boolean> =>
  app.page.evaluate((detail) => window.dispatchEvent(new CustomEvent('link', { detail })), url);

const shown = (): FrameLocator => app.page.locator('iframe').last().contentFrame();

const press = (text: string): Promise<void> => shown().getByText(text, { exact: true }).click();

const heading = (text: string): Promise<void> => app.page.getByRole('heading', { name: text, exact: true }).waitFor();

const isAt = (path: string): Promise<void> => app.page.waitForURL(({ pathname }) => pathname === path);

it('follows a link to a page of the platform, walks it back and forth, and leaves it for goods', async () => {
  await start();
  await follow(site('/links'));
  await press('帮助中心');
  await press('代发服务介绍');
  await press('拿货指南');
  await heading('拿货指南');
  await app.tap('返回');
  await heading('代发服务介绍');

  await app.page.route('**/faq/detail**', (route) => route.abort());
  await press('代发收费标准');
  await app.see('网络竟然崩溃了').waitFor();
  await app.page.unroute('**/faq/detail**');
  await app.tap('重新加载');
  await heading('代发收费标准');

  for (const title of ['代发服务介绍', '帮助中心', '平台链接']) {
    await app.tap('返回');
    await heading(title);
  }
  await press('宝贝');
  await isAt('/item-detail');
  expect(new URL(app.page.url()).searchParams.get('id')).toBe('4200101');
  expect(app.errors).toEqual([]);
});

it("gives a stranger's page nothing to steer the app with", async () => {
  await start();
  await follow(site('/news/details'));
  expect(
    await shown()
      .locator('body')
      .evaluate(() => document.cookie),
  ).toContain('fe_env_tag');
  await shown().getByLabel('离开').click();
  await isAt('/');

  // The same page at an address that isn't the platform's.
  const strange = site('/news/details').replace('localhost', '127.0.0.1');
  await follow(strange);
  expect(new URL(app.page.url()).pathname).toBe('/');

  await app.page.goto(`${app.address}/vosk-webview?url=${encodeURIComponent(strange)}`);
  const page = shown().locator('body');
  await page.getByText('各市场的早春款').waitFor();
  const cookies = await page.evaluate((_body, url) => {
    parent.postMessage(JSON.stringify({ type: 'redirect', url }), '*');
    parent.postMessage('{"type":"destroyed"}', '*');
    return document.cookie;
  }, site('/shop/42001'));
  await app.waitUntilIdle();
  expect([new URL(app.page.url()).pathname, cookies]).toEqual(['/vosk-webview', '']);

  await app.page.goto(`${app.address}/vosk-webview?url=${encodeURIComponent('javascript:parent.document.title="!"')}`);
  await app.see('页面打不开').waitFor();
  expect(await app.page.title()).not.toBe('!');
});

it('reads codes: grumbles at a foreign one that stays, opens the stall of the platform, takes pictures too', async () => {
  // The address of this very run isn't known yet when the video is made: the app's own scheme does as well.
  await start(videoOf(['https://evil.test/shop/1', 9], ['tavovosk://shop/42001', 3]));
  await app.page.goto(`${app.address}/qrcode-scan`);
  await app.see('抱歉，我们无法识别不是Tavo网的二维码。').waitFor();
  await isAt('/shop-detail');

  await app.page.goto(`${app.address}/qrcode-scan`);
  const chooser = app.page.waitForEvent('filechooser');
  await app.tap('相册');
  await (await chooser).setFiles(pictureOf(site('/item/4200102')));
  await isAt('/item-detail');
  expect(app.errors).toEqual([]);
});

it('says what to do without a camera, and what is wrong with a picture', async () => {
  await start();
  await app.page.goto(`${app.address}/qrcode-scan`);
  await app.see('相机无法使用').waitFor();
  await app.tap('开启相机');
  await app.see('相机无法使用').waitFor();
  const chooser = app.page.waitForEvent('filechooser');
  await app.tap('相册');
  await (await chooser).setFiles(pictureOf('https://evil.test/shop/1'));
  await app.see('抱歉，我们无法识别不是Tavo网的二维码。').waitFor();
});
