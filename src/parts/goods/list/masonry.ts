import type { PromoteItem } from '@/framework/api/records/advert';
import { cardWidth } from '@/utils/item/GoodsCardLayout';
import type { GoodsItem } from '../GoodsItem';

type Content =
  /** `index` is the goods' index in its list. */
  | { masonryType: 'item'; data: GoodsItem; index: number }
  | { masonryType: 'promote'; data: PromoteItem; height: number }
  /** The list's own card. */
  | { masonryType: 'second' }
  /** As wide as both columns, above the goods of one day. */
  | { masonryType: 'day'; date: string };

/** One cell of a waterfall. */
export type MasonryEntry = Content & { key: string; column: 0 | 1 };

interface MasonryContent {
  itemList?: readonly GoodsItem[];
  promoteList?: readonly PromoteItem[];
  /** The number of cards between two promotes. */
  interval?: number;
  /** Width to height of the promotes' pictures. */
  aspectRatio?: number;
  /** The second cell is for a card of the list's own. */
  hasSecondCard?: boolean;
  /** The day of a goods, "2026-05-06", for lists with a header above each day. */
  dayOf?: (goods: GoodsItem) => string;
}

const INTERVAL = 10;

export const promoteDefatulHeight = Math.trunc((284 * cardWidth) / 185);

const withPromotes = (cards: Content[], { promoteList = [], interval, aspectRatio }: MasonryContent): Content[] => {
  const run = interval || INTERVAL;
  const height = aspectRatio ? Math.trunc(cardWidth / aspectRatio) : promoteDefatulHeight;
  return cards.flatMap((card, index) => {
    const isRunFull = (index + 1) % run === 0;
    const data = isRunFull ? promoteList[(index + 1) / run - 1] : undefined;
    return data ? [card, { masonryType: 'promote', data, height }] : [card];
  });
};

const withDays = (cards: Content[], dayOf: (goods: GoodsItem) => string): Content[] => {
  let last: string | undefined;
  return cards.flatMap((card) => {
    const date = card.masonryType === 'item' ? dayOf(card.data) : last;
    if (date === undefined || date === last) return [card];
    last = date;
    return [{ masonryType: 'day', date }, card];
  });
};

const nameOf = (card: Content): string => {
  if (card.masonryType === 'item') return card.data.gid_unique;
  if (card.masonryType === 'promote') return `p_${card.data.id}`;
  return card.masonryType === 'day' ? `day ${card.date}` : 'second';
};

const entries = new WeakMap<GoodsItem, MasonryEntry>();

/** Goods that stay in their cell keep the same entry object, so that they don't render again when more are loaded. */
const keptEntry = (entry: MasonryEntry): MasonryEntry => {
  if (entry.masonryType !== 'item') return entry;
  const known = entries.get(entry.data);
  const { key, column, index } = entry;
  if (known?.masonryType === 'item' && known.key === key && known.column === column && known.index === index)
    return known;
  entries.set(entry.data, entry);
  return entry;
};

/**
 * The columns alternate, beginning with the left one after each day's header. Lists may contain a goods twice, but keys
 * must be unique.
 */
const placed = (cards: Content[]): MasonryEntry[] => {
  const keys = new Set<string>();
  let column: 0 | 1 = 0;
  return cards.map((card, index) => {
    const name = nameOf(card);
    const key = keys.has(name) ? `${name} ${index}` : name;
    keys.add(key);
    const entry = keptEntry({ ...card, key, column });
    column = column === 0 && card.masonryType !== 'day' ? 1 : 0;
    return entry;
  });
};

/** Adds promotes to the goods: one after every full run of `interval` cards, until there are no more. */
export const gettMasonryList = (content: MasonryContent): MasonryEntry[] => {
  const { itemList = [], hasSecondCard, dayOf } = content;
  const cards: Content[] = itemList.map((data, index) => ({ masonryType: 'item', data, index }));
  if (hasSecondCard) cards.splice(1, 0, { masonryType: 'second' });
  const mixed = withPromotes(cards, content);
  return placed(dayOf ? withDays(mixed, dayOf) : mixed);
};
