import { withPage } from './server.mjs';

/** A cheap phone in a market hall: slow processor, narrow and distant network. */
const SLOWDOWN = 4;
const NETWORK = { offline: false, latency: 300, downloadThroughput: 50_000, uploadThroughput: 50_000 };

/** Slows a phone down from here on. */
export const throttle = async (page, phone, network = NETWORK) => {
  const session = await phone.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', network);
};

/** Records in `longTasks` when the page was blocked, and for how long. */
const recordLongTasks = () => {
  globalThis.longTasks = [];
  new PerformanceObserver((list) => {
    for (const { startTime, duration } of list.getEntries()) longTasks.push({ startTime, duration });
  }).observe({ type: 'longtask', buffered: true });
};

/** Opens an address as a new phone, runs `prepare` without throttling, then throttles it to a cheap phone. */
export const withCheapPhone = (address, prepare, work) =>
  withPage('about:blank', async (page, phone) => {
    await page.addInitScript(recordLongTasks);
    await page.goto(address);
    await prepare(page);
    await throttle(page, phone);
    return work(page);
  });

/** Resolves when the text is visible and no spinner covers it. */
export const timeUntil = (text) =>
  new Promise((resolve) => {
    const look = () => {
      const isLoading = document.elementFromPoint(187, 406)?.closest('[role=progressbar]');
      const isThere = document.body?.innerText.includes(text) && !isLoading;
      if (isThere) requestAnimationFrame(() => resolve(performance.now()));
      else requestAnimationFrame(look);
    };
    look();
  });

/** Measures the platform's shortest answer on an idle connection. */
export const timeAnswer = (page) =>
  page.evaluate(async () => {
    const asked = performance.now();
    await (await fetch('/sandbox/v5/tool/now')).text();
    return performance.now() - asked;
  });

/** Only builds for the sandbox send this request. Playwright's own routing would disable the browser's cache. */
export const answerControl = () => {
  const { fetch } = window;
  window.fetch = (address, options) =>
    String(address).endsWith('/control/state')
      ? Promise.resolve(Response.json({ data: { state: {} } }))
      : fetch(address, options);
};
