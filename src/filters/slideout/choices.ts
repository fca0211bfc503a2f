import { stringToArray } from '../../utils/common/stringToArray';
import { ESort } from '../../utils/search/sortOrders';
import type { FilterInfo, FilterItem, FilterPanel } from '../FilterPanel';
import type { FilterField, GoodsFilterParams } from './GoodsFilterParams';

/** A panel of the goods filter. */
export interface GoodsPanel extends FilterPanel {
  /** The fields of a lowest and a highest value, which people may also type or pick themselves. */
  range?: readonly [FilterField, FilterField];
}

/** Fields that hold several values. */
const lists: ReadonlySet<string> = new Set<FilterField>(['color', 'size', 'service', 'market_ids', 'like', 'feature']);

/** What was chosen within something else goes with it. */
const within: Readonly<Record<string, readonly FilterField[]>> = {
  zdid: ['cate_id', 'sourse_cid', 'sub_cate_id', 'sourse_sub_cid', 'market_ids'],
  cate_id: ['sub_cate_id', 'sourse_sub_cid'],
};

/** The feature of goods that are sold before they are made. */
export const PRESELL = 'preSelling';

/** The first value tells choices apart; the others go along with it. */
const isChosen = (params: GoodsFilterParams, { values: [first] }: FilterItem): boolean => {
  if (!first) return false;
  const held = params[first.type as FilterField];
  return lists.has(first.type)
    ? stringToArray(held).includes(String(first.value))
    : String(held ?? '') === String(first.value ?? '');
};

/** What is chosen in a panel, as its section wants to know it. */
export const chosenIn = (params: GoodsFilterParams, panel: GoodsPanel): FilterInfo => {
  const { range, items } = panel;
  const between = range?.map((type) => ({ type, value: params[type] })) ?? [];
  if (between.some(({ value }) => value !== undefined))
    return { panel, selectedItems: [{ name: '', values: between }] };
  return { panel, selectedItems: Array.isArray(items) ? items.filter((item) => isChosen(params, item)) : [] };
};

const toggled = (list: unknown, value: string, isOn: boolean): string | undefined => {
  const others = stringToArray(list).filter((one) => one !== value);
  return (isOn ? [...others, value] : others).join(',') || undefined;
};

/** The record after a press. Who asks for pre-sale goods looks for the newest. */
export const choose = (params: GoodsFilterParams, { values }: FilterItem, isOn: boolean): GoodsFilterParams => {
  const next: Record<string, unknown> = { ...params };
  for (const { type, value } of values) {
    for (const field of within[type] ?? []) next[field] = undefined;
    if (lists.has(type)) next[type] = toggled(next[type], String(value), isOn);
    else next[type] = isOn ? value : undefined;
    if (value === PRESELL) next.sort = isOn ? ESort.new_desc : undefined;
  }
  return next;
};

/** A lowest price above the highest comes down to it. */
export const uncrossed = (params: GoodsFilterParams): GoodsFilterParams => {
  const { price_egt, price_elt } = params;
  const isCrossed = price_egt !== undefined && price_elt !== undefined && price_egt > price_elt;
  return isCrossed ? { ...params, price_egt: price_elt } : params;
};

const filledIn = (params: GoodsFilterParams): string[] =>
  Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== '')
    .map(([field, value]) => `${field}=${value}`)
    .toSorted();

export const isSameParams = (one: GoodsFilterParams, other: GoodsFilterParams): boolean =>
  filledIn(one).join('\n') === filledIn(other).join('\n');

/** Whether anything is filtered: an order alone filters nothing. */
export const isFiltering = (params: GoodsFilterParams): boolean => !isSameParams({ ...params, sort: undefined }, {});
