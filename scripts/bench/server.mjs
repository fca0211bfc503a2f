import { loadSandbox } from '../lib/sandbox.mjs';
import { skipHints } from '../lib/skipHints.mjs';
import { openChromium } from '../lib/openChromium.mjs';

/** Serves a built app with a fresh platform for as long as the work takes. */
export const withServer = async (folder, work, scenario) => {
  const { Sandbox, serve, allStalls } = await loadSandbox();
  const sandbox = new Sandbox({ scenario });
  // Pages of flagship stalls lead to no other goods, those of the highest level only to their like.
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

/** Past the privacy notice and the guide, to the tabs. With a finger: a mouse would stand over the page from then on. */
export const enterApp = async (page) => {
  await page.getByText('同意', { exact: true }).tap();
  await page.getByText('跳过', { exact: true }).tap();
  await page.getByText('首页', { exact: true }).last().waitFor();
};

/** To the goods of the feed, below banner and channels. */
export const enterFeed = async (page) => {
  await enterApp(page);
  await page.getByText('¥').first().waitFor();
  await page
    .getByTestId('waterfall')
    .first()
    .evaluate((list) => list.scrollBy(0, 700));
  await page.waitForTimeout(600);
};

/** A place on the title of a goods in sight; adverts between them have no words, and no other button is as high as a caption. */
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
