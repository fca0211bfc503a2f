import { afterEach, expect, it } from 'vitest';
import { accountOfScenario } from '../../sandbox/world/accounts';
import { cartOf } from '../../sandbox/world/cart';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide, signIn } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

const inCart = (): number[] => {
  const account = accountOfScenario(app.sandbox.world, 'empty-account');
  return account ? cartOf(app.sandbox.world, account).map(({ count }) => count) : [];
};

it('keeps what a guest has chosen while the login is closed, and adds it once it succeeds', async () => {
  app = await openApp();
  await closeNotices(app);
  await passGuide(app);
  await app.page.goto(`${app.address}/storybook`);
  await app.tap('规格');
  await app.tap('选规格');

  await app.tap('S 增加');
  await app.tap(app.inReach(app.page.getByRole('tab')).last());
  await app.tap('L 数量');
  await app.page.keyboard.type('12');
  await app.tap('加入进货车');
  await app.see('请先登录').waitFor();
  await app.tap(app.page.getByRole('button', { name: '关闭' }));
  await app.see('登录取消').waitFor();

  const total = app.page.getByRole('status');
  expect(await total.innerText()).toContain('共13件');
  await app.tap('加入进货车');
  await signIn(app, '13800000000');
  await app.hear('加入进货车成功');
  await total.waitFor({ state: 'detached' });
  expect(inCart().toSorted((one, other) => one - other)).toEqual([1, 12]);
  expect(app.errors).toEqual([]);
});
