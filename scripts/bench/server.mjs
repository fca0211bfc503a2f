import { loadSandbox } from '../lib/sandbox.mjs';
import { openPhone } from '../lib/openPhone.mjs';

/** Serves a built app with a fresh platform for as long as the work takes. */
export const withServer = async (folder, work) => {
  const { Sandbox, serve } = await loadSandbox();
  const server = await serve(new Sandbox(), 0, folder);
  try {
    return await work(`http://localhost:${server.address().port}`);
  } finally {
    server.close();
    server.closeAllConnections();
  }
};

/** Opens an address as a phone that has never been used. */
export const withPage = async (address, work) => {
  const phone = await openPhone();
  try {
    const page = phone.pages()[0] ?? (await phone.newPage());
    page.setDefaultTimeout(30_000);
    await page.goto(address);
    return await work(page, phone);
  } finally {
    await phone.close();
  }
};

/** Past the privacy notice and the guide, to the tabs. */
export const enterApp = async (page) => {
  await page.getByText('同意', { exact: true }).click();
  await page.getByText('跳过', { exact: true }).click();
  await page.getByText('首页', { exact: true }).last().waitFor();
};

const hint = /^(知道了|下次再说)$/;

/** Closes the hints that a page shows the first time. */
export const closeHints = async (page) => {
  const button = page.getByText(hint).or(page.getByLabel(hint)).locator('visible=true').last();
  for (;;) {
    await page.waitForTimeout(800);
    if ((await button.count()) === 0) return;
    await button.click();
  }
};

/** To the goods of the feed, below banner and channels. */
export const enterFeed = async (page) => {
  await enterApp(page);
  await page.getByText('¥').first().waitFor();
  await closeHints(page);
  await page.mouse.move(187, 500);
  await page.mouse.wheel(0, 700);
  await page.waitForTimeout(600);
};

export const median = (numbers) => numbers.toSorted((one, other) => one - other)[Math.floor(numbers.length / 2)] ?? NaN;
