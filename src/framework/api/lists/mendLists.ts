import type { Mark } from './Lists';

type Rec = Record<string, unknown>;

/** Marks data that is useless without a missing list. */
export const BROKEN = Symbol('broken');

const isMissing = (part: unknown): part is null | undefined => part === undefined || part === null;

const orElse = (mended: unknown, other: unknown): unknown => (mended === BROKEN ? other : mended);

const mendMarked = (part: unknown, { mark, marked }: Mark): unknown => {
  if (mark === 'orEmpty') return orElse(mendPart(part, marked), []);
  if (mark === 'optional') return isMissing(part) ? undefined : orElse(mendPart(part, marked), undefined);
  const [list, record] = marked as [unknown, unknown];
  return mendPart(part, Array.isArray(part) ? list : record);
};

const mendList = (part: unknown, [entryLists]: readonly unknown[]): unknown => {
  if (!Array.isArray(part) || !entryLists) return Array.isArray(part) ? part : BROKEN;
  const whole = part.map((entry: unknown) => mendPart(entry, entryLists)).filter((entry) => entry !== BROKEN);
  // If no entry is valid, an empty list would wrongly mean that there are none.
  return whole.length === 0 && part.length > 0 ? BROKEN : whole;
};

const mendRecord = (part: unknown, lists: Rec): unknown => {
  // Some servers send an empty record as an empty list …
  const record = (isMissing(part) || Array.isArray(part) ? {} : part) as Rec;
  if (typeof record !== 'object') return part;
  // … and an empty list as `null`. The page's total shows whether there should be rows.
  const { items, total } = record;
  if (typeof total === 'number' && !Array.isArray(items) && 'items' in lists) {
    if (total > 0) return BROKEN;
    record.items = [];
  }
  for (const name of Object.keys('*' in lists ? record : lists)) {
    const mended = mendPart(record[name], lists[name] ?? lists['*']);
    if (mended === BROKEN) return BROKEN;
    if (mended !== record[name]) record[name] = mended;
  }
  return record;
};

const mendPart = (part: unknown, lists: unknown): unknown => {
  if (Array.isArray(lists)) return mendList(part, lists);
  return 'mark' in (lists as object) ? mendMarked(part, lists as Mark) : mendRecord(part, lists as Rec);
};

/** Returns an answer's data with every declared list, or `BROKEN` if a required one is missing. See `Lists`. */
export const mendLists = (data: unknown, lists: unknown): unknown => {
  const mended = lists ? mendPart(data, lists) : data;
  // Missing records are left to the caller.
  return isMissing(data) && mended !== BROKEN && !Array.isArray(mended) ? data : mended;
};
