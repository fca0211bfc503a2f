import { afterEach, expect, it } from 'vitest';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide } from './steps';

let app: OpenedApp;
afterEach(() => app.close());

it('leads to screens that have only one entry', async () => {
  app = await openApp('owner');
  const { see, tap, goBack } = app;
  await closeNotices(app);
  await passGuide(app);
  await tap('我的');
  await tap('同步淘宝设置');
  await see('同步淘宝').waitFor();
  await goBack();
  await tap('店铺流量');
  await see('今日流量').waitFor();
  await tap('更多');
  await tap('联系客服');
  await see('客服热线：').waitFor();
  await goBack();
  await goBack();

  await tap('首页');
  await tap('视频');
  await tap('直播');
  await see('Tavo直播间').waitFor();
  await goBack();
  await goBack();
  await tap('找工厂');
  await tap(/制衣厂$/);
  await tap('订购需求');
  await see('交货日期').waitFor();
  expect(app.errors).toEqual([]);
});
