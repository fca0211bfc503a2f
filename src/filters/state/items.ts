import type { FilterInfo, FilterItem } from '../FilterPanel';

type Items = readonly FilterItem[];

const valuesOf = ({ values }: FilterItem): string =>
  values
    .map(({ type, value = '' }) => `${type}=${String(value)}`)
    .toSorted((one, other) => one.localeCompare(other))
    .join('\n');

/** Names don't count: a picked date equals "今天" when it is today. */
export const isEqual = (one: FilterItem, other: FilterItem): boolean => valuesOf(one) === valuesOf(other);

export const holds = (items: Items, item: FilterItem): boolean => items.some((one) => isEqual(one, item));

export const without = (items: Items, item: FilterItem): FilterItem[] => items.filter((one) => !isEqual(one, item));

/** The choice that stands for all the others. */
export const everything: FilterItem = { name: '全部', values: [] };

export const checkIsSelect = (info: FilterInfo | undefined, item: FilterItem): boolean => {
  const chosen = info?.selectedItems ?? [];
  return item.values.length === 0 ? chosen.length === 0 : holds(chosen, item);
};
