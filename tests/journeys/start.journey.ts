import { afterEach, expect, it } from 'vitest';
import { openApp, type OpenedApp } from './openApp';

let app: OpenedApp;

afterEach(() => app.close());

const acceptAndSkip = async (): Promise<void> => {
  await app.tap('同意');
  await app.tap('跳过');
  await app.see('进货车').waitFor();
};

it('leads a new user past guide and privacy notice to the tabs, and straight there the next time', async () => {
  app = await openApp();
  await app.tap('拒绝');
  await app.see('您需同意《用户协议》和《隐私政策》方可使用本软件').waitFor();
  await app.tap('确定');
  await app.tap('《隐私政策》');
  await app.page.frameLocator('iframe').getByText('一、我们收集的信息').waitFor();
  await app.tap('返回');
  await acceptAndSkip();
  for (const tab of ['首页', '逛市场', '消息', '进货车', '我的']) expect(await app.see(tab).isVisible()).toBe(true);

  await app.page.reload();
  // No guide this time: the advert of the start, which leaves on a tap.
  await app.tap(/^跳过 \d/);
  await app.see('进货车').waitFor();
  expect(await app.page.getByText('同意').count()).toBe(0);
  expect(app.errors).toEqual([]);
});

it('sends one clock request and one token request for all the calls of the start', async () => {
  app = await openApp();
  await acceptAndSkip();
  const calls = (path: string): number => app.sandbox.calls.filter((call) => call.endsWith(path)).length;
  expect([calls('/tool/now'), calls('/gettoken')]).toEqual([1, 1]);
});

it('offers an update over the tabs, and takes no for an answer', async () => {
  app = await openApp('update-offer');
  await acceptAndSkip();
  await app.see('发现新版本').waitFor();
  await app.tap('暂不更新');
  await app.see('发现新版本').waitFor({ state: 'hidden' });
});

it('stays under the dialog of a forced update', async () => {
  app = await openApp('update-forced');
  await app.tap('同意');
  await app.tap('跳过');
  await app.see('立即更新').waitFor();
  expect(await app.page.getByText('暂不更新').count()).toBe(0);
  expect(await app.page.getByText('进货车', { exact: true }).count()).toBe(0);
});

it.each(['clock-skew', 'slow'])('gets through a bad start: %s', async (scenario) => {
  app = await openApp(scenario);
  await acceptAndSkip();
  expect(app.errors).toEqual([]);
});

it('opens the tabs although the servers are down', async () => {
  app = await openApp('server-error');
  await acceptAndSkip();
  expect(app.errors).toEqual([]);
});
