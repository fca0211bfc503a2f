import { withPage } from './server.mjs';

/** A cheap phone in a market hall: narrow and distant network, and the milliseconds that it takes for `buildTree`. */
const NETWORK = { offline: false, latency: 300, downloadThroughput: 50_000, uploadThroughput: 50_000 };
const TREE_TIME = 14.8;
const TRIES = 150;

/** Runs in the page: creates objects and elements as a rendering does, and returns the fastest time. */
const buildTree = (tries) => {
  const build = (depth) => {
    const view = document.createElement('div');
    view.style.width = `${depth}px`;
    const children = depth > 0 ? Array.from({ length: 5 }, () => build(depth - 1)) : [];
    view.append(...children.map((child) => child.view));
    return { view, props: { depth, style: { width: depth }, children: children.map(({ props }) => ({ ...props })) } };
  };
  const time = () => {
    const start = performance.now();
    build(5);
    return performance.now() - start;
  };
  return Math.min(...Array.from({ length: tries }, time));
};

/** Slows a phone down from here on, by as much as this machine is faster than a cheap phone. */
export const throttle = async (page, phone, network = NETWORK) => {
  const rate = Math.max(1, TREE_TIME / (await page.evaluate(buildTree, TRIES)));
  const session = await phone.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', network);
};

/** Records in `longTasks` for how long the page was blocked each time. */
const recordLongTasks = () => {
  globalThis.longTasks = [];
  new PerformanceObserver((list) => {
    for (const { duration } of list.getEntries()) longTasks.push(duration);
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
