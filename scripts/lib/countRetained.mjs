/** The nodes and listeners of a page after garbage collection. */
export const countRetained = async (page) => {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('HeapProfiler.collectGarbage');
  const counters = await devTools.send('Memory.getDOMCounters');
  await devTools.detach();
  return counters;
};

/** The script engine may retain the goods page that was laid out last, but not a second one. */
export const ONE_PAGE = { nodes: 400, listeners: 100 };
