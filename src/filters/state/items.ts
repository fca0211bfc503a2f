import type { FilterInfo, FilterItem } from '../FilterPanel';

type Items = readonly FilterItem[];

const valuesOf = ({ values }: FilterItem): string =>
  values
    .map(({ type, value = '' }) => `${type}=${String(value)}`)
    .toSorted((one, other) => one.localeCompare(other))
    .join('\n');

/** A date that was picked is the same choice as "今天" when it is today: names don't count. */
export const isEqual = (one: FilterItem, other: FilterItem): boolean => valuesOf(one) === valuesOf(other);

const holds = (items: Items, item: FilterItem): boolean => items.some((one) => isEqual(one, item));

/** What is chosen once some has been added and some taken away. */
export const mergeItems = (chosen: Items = [], add: Items = [], remove: Items = []): FilterItem[] =>
  add.reduce<FilterItem[]>(
    (items, item) => (holds(items, item) ? items : [...items, item]),
    chosen.filter((item) => !holds(remove, item)),
  );

export const checkIsSelect = (info: FilterInfo | undefined, item: FilterItem, add?: Items, remove?: Items): boolean =>
  holds(mergeItems(info?.selectedItems, add, remove), item);

/** A press on an item: what was given up a moment ago is taken back, and the other way round. */
export const toggleItem = (
  { add, remove }: Record<'add' | 'remove', Items>,
  item: FilterItem,
  isChosen: boolean,
): Record<'add' | 'remove', Items> => {
  const [into, from] = isChosen ? ([add, remove] as const) : ([remove, add] as const);
  const others = from.filter((one) => !isEqual(one, item));
  const next = others.length < from.length ? into : [...into, item];
  return isChosen ? { add: next, remove: others } : { add: others, remove: next };
};
