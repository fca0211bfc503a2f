/** The nodes and listeners that a page holds after everything that can be has been cleared away. */
export const countRetained = async (page) => {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('HeapProfiler.collectGarbage');
  const counters = await devTools.send('Memory.getDOMCounters');
  await devTools.detach();
  return counters;
};

/** The script engine may keep the one goods page that was laid out last, but not a second. */
export const ONE_PAGE = { nodes: 400, listeners: 100 };
