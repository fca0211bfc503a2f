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

/** The stall that the sandbox's owner begins with. */
const BUSY_STALL = 42023;

/** What the phone of somebody keeps who has seen the hints of a first start, and in December the one about points. */
export const storageWithHintsSeen = {
  points: `remind_info\t${JSON.stringify({ [BUSY_STALL]: Date.now() })}\n`,
  globals: `guidance\t${JSON.stringify(Object.fromEntries(marks.map((name) => [name, true])))}\n`,
  temp: 'notice\t{"applet":{"opened":true}}\n',
};

/** For walks that aren't about the hints: from the next load on they have been seen. */
export const skipHints = (page) =>
  // When a page goes, the app writes down what it knows. This comes after, and only once.
  page.addInitScript((branches) => {
    // Pages inside the app may not touch the storage.
    if (window !== window.top || localStorage.getItem('hints')) return;
    localStorage.setItem('hints', 'seen');
    for (const [branch, text] of Object.entries(branches)) localStorage.setItem(`state/${branch}`, text);
  }, storageWithHintsSeen);
