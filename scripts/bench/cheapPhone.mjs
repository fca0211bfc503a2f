import { withPage } from './server.mjs';

/** A cheap phone in a market hall: slow processor, narrow and distant network. */
const SLOWDOWN = 4;
const NETWORK = { offline: false, latency: 300, downloadThroughput: 50_000, uploadThroughput: 50_000 };

/** Slows a phone down from here on. */
export const makeCheap = async (page, phone) => {
  const session = await phone.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', NETWORK);
};

/** Notes in `longTasks` when the page took no touches, and for how long. */
const noteLongTasks = () => {
  globalThis.longTasks = [];
  new PerformanceObserver((list) => {
    for (const { startTime, duration } of list.getEntries()) longTasks.push({ startTime, duration });
  }).observe({ type: 'longtask', buffered: true });
};

/** Opens an address as a new phone on which `prepare` has been done in good conditions; then it becomes a cheap one. */
export const withCheapPhone = (address, prepare, work) =>
  withPage(address, async (page, phone) => {
    await page.addInitScript(noteLongTasks);
    await prepare(page);
    await makeCheap(page, phone);
    return work(page);
  });
