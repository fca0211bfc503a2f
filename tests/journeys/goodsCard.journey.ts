import { afterEach, expect, it } from 'vitest';
import { openApp, type OpenedApp } from './openApp';
import { passGuide } from './steps';

let app: OpenedApp;

afterEach(() => app.close());

/** What has no room beside the price is out of sight as a whole: half of it couldn't be read. */
const cutOff = (): Promise<string[]> =>
  app.page.getByText(/^(运费|现货)立减$/).evaluateAll((labels) =>
    labels.flatMap((label) => {
      const [own, frame] = [label, label.parentElement as Element].map((element) => element.getBoundingClientRect());
      const isWhole = own && frame && own.bottom <= frame.bottom + 1 && own.right <= frame.right + 1;
      const isAway = own && frame && own.top >= frame.bottom - 1;
      return isWhole || isAway ? [] : [label.textContent];
    }),
  );

const cutPrices = (): Promise<string[]> =>
  app.page
    .getByText(/^¥\d+\.\d\d$/)
    .evaluateAll((prices) =>
      prices.flatMap((price) => (price.scrollWidth > price.clientWidth ? [price.textContent] : [])),
    );

/** Presses the title of a card in sight long, or a place above it. */
const pressLong = async (above: number): Promise<void> => {
  const findPlace = async () => {
    await app.waitUntilIdle();
    const places = await app.page
      .getByText(/^\[/)
      .evaluateAll((titles) => titles.map((title) => title.getBoundingClientRect()).map(({ x, y }) => ({ x, y })));
    return places.find(({ x, y }) => x > 0 && x < 375 && y > 250 && y < 700);
  };
  // The list may still have to hear of the wheel.
  await expect.poll(findPlace).toBeDefined();
  const place = (await findPlace()) as { x: number; y: number };
  await app.page.mouse.move(place.x + 40, place.y + 10 - above);
  await app.page.mouse.down();
  // In the page's own time: on a busy machine it would notice the press only at its end.
  await app.page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 900)));
  await app.page.mouse.up();
};

it.each([320, 375])(
  'shows the discounts and the whole price of the dearest goods on a phone %i wide',
  async (width) => {
    app = await openApp('buyer,wild', { prepare: (page) => page.setViewportSize({ width, height: 700 }) });
    await passGuide(app);
    await app.see('现货立减').waitFor();
    await app.see('运费立减').waitFor();
    expect(await cutOff()).toEqual([]);
    expect(await cutPrices()).toEqual([]);
    await app.tap('进货车');
    await app.see(/^¥12\d{3}\.00$/).waitFor();
    expect(await cutPrices()).toEqual([]);
  },
);

it('searches by a picture that is pressed long, and opens the goods by its title however long it is pressed', async () => {
  app = await openApp('buyer,wild');
  await passGuide(app);
  await app.see('现货立减').waitFor();
  await app.waitUntilIdle();
  await app.page.mouse.move(187, 500);
  await app.page.mouse.wheel(0, 900);
  await pressLong(0);
  await app.page.waitForURL(/item-detail/);
  await app.goBack();
  await app.see('加入进货车').waitFor({ state: 'detached' });
  await pressLong(90);
  await app.page.waitForURL(/search-stu-result/);
  expect(app.errors).toEqual([]);
});
