const marks = [
  'vipShopEntry',
  'factoryEntry',
  'topicEntry',
  'spotEntry',
  'moreEntry',
  'siteSwitch',
  'itemShareTip',
  'shopShareTip',
  'shopTrendChart',
  'uploadTrendLineChart',
];

/** The initial stall of the sandbox's owner. */
const BUSY_STALL = 42023;

/** The storage of a user who has seen the hints of the first start, and in December the one about points. */
export const storageWithHintsSeen = {
  points: `remind_info\t${JSON.stringify({ [BUSY_STALL]: Date.now() })}\n`,
  globals: `guidance\t${JSON.stringify(Object.fromEntries(marks.map((name) => [name, true])))}\n`,
  temp: 'notice\t{"applet":{"opened":true}}\n',
};

/** For tests that aren't about the hints: they count as seen from the next load on. */
export const skipHints = (page) =>
  // The app saves its state when a page closes. This runs after that, and only once.
  page.addInitScript((branches) => {
    // Embedded pages may not access the storage.
    if (window !== window.top || localStorage.getItem('hints')) return;
    localStorage.setItem('hints', 'seen');
    for (const [branch, text] of Object.entries(branches)) localStorage.setItem(`state/${branch}`, text);
  }, storageWithHintsSeen);
