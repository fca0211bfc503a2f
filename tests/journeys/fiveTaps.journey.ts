import { afterEach, expect, it } from 'vitest';
import { cartOnServer } from './cartSteps';
import { openApp, type OpenedApp } from './openApp';
import { closeNotices, passGuide } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

it('puts one piece into the cart, however often the button is tapped', async () => {
  app = await openApp('empty-account');
  await closeNotices(app);
  await passGuide(app);
  await app.page.goto(`${app.address}/storybook`);
  await app.tap('规格');
  await app.tap('选规格');
  await app.tap('S 增加');
  const button = await app.placeOf('加入进货车');
  const [x, y] = [button.x + 20, button.y + 10];
  for (let tap = 0; tap < 8; tap += 1) {
    await app.page.mouse.click(x, y);
    await app.page.waitForTimeout(40);
  }
  await app.page.getByRole('status').waitFor({ state: 'detached' });
  expect(app.sandbox.calls.filter((call) => call.endsWith('cart.put'))).toHaveLength(1);
  expect(cartOnServer(app, 'empty-account', 42).map(({ count }) => count)).toEqual([1]);
});
