import { loadSandbox } from '../lib/sandbox.mjs';
import { skipHints } from '../lib/skipHints.mjs';
import { openChromium } from '../lib/openChromium.mjs';

/** Serves a built app with a fresh sandbox while `work` runs. */
export const withServer = async (folder, work, scenario) => {
  const { Sandbox, serve, allStalls } = await loadSandbox();
  const sandbox = new Sandbox({ scenario });
  // Goods pages of flagship stalls link to no other goods, and those of top-level stalls only to each other.
  for (const stall of allStalls(sandbox.world)) Object.assign(stall, { isFlagship: false, vipLevel: 1 });
  const server = await serve(sandbox, 0, folder);
  try {
    return await work(`http://localhost:${server.address().port}`);
  } finally {
    server.close();
    server.closeAllConnections();
  }
};

/** Opens an address as a phone that has never been used. */
export const withPage = async (address, work) => {
  const phone = await openChromium();
  try {
    const page = phone.pages()[0] ?? (await phone.newPage());
    page.setDefaultTimeout(30_000);
    await skipHints(page);
    await page.goto(address);
    return await work(page, phone);
  } finally {
    await phone.close();
  }
};

/**
 * Accepts the privacy notice and skips the guide. Uses touch, because a mouse pointer would hover over the page from
 * then on.
 */
export const enterApp = async (page) => {
  await page.getByText('同意', { exact: true }).tap();
  await page.getByText(/^(跳过|进入首页)$/).tap();
  await page.getByText('首页', { exact: true }).last().waitFor();
};

/** Scrolls to the goods of the feed, below banner and channels. */
export const enterFeed = async (page) => {
  await enterApp(page);
  await page.getByText('¥').first().waitFor();
  await page
    .getByTestId('waterfall')
    .first()
    .evaluate((list) => list.scrollBy(0, 700));
  await page.waitForTimeout(600);
};

/**
 * A point on the title of a visible goods. Adverts between them have no text, and no other button is as high as a
 * caption.
 */
const titleInSight = () => {
  const buttons = [...document.querySelectorAll('[data-testid=waterfall] [role=button]')];
  const boxes = buttons.filter((button) => button.innerText).map((button) => button.getBoundingClientRect());
  const { x, y } = boxes.find(
    (box) => box.height > 60 && box.height < 100 && box.x >= 0 && box.x < innerWidth && box.y > 100 && box.y < 500,
  );
  return [x + 60, y + 20];
};

/** Taps a goods of the feed. */
export const tapGoods = async (page, finger) => page.mouse.click(...(await page.evaluate(titleInSight)), finger);

export const median = (numbers) => numbers.toSorted((one, other) => one - other)[Math.floor(numbers.length / 2)] ?? NaN;
