import type { FilterMap, FilterValue } from '../FilterPanel';

type Value = NonNullable<FilterValue['value']> | (number | string)[];
/** Sends a type under another name or with another value. */
export type ParamMapping = Readonly<Record<string, (value: Value) => readonly [name: string, value: unknown]>>;

/** Types that are sent as lists, even with a single value. */
export const asLists = (...types: readonly string[]): ParamMapping =>
  Object.fromEntries(types.map((type) => [type, (value) => [type, [value].flat()]]));

/** Turns the choices into request parameters. Types that begin with "_" are sent only if the mapping contains them. */
export const filtersToParam = (filters: FilterMap, mapping: ParamMapping = {}): Record<string, unknown> => {
  const grouped = new Map<string, (number | string)[]>();
  const items = Object.values(filters).flatMap(({ selectedItems }) => selectedItems);
  // `values` come last, so that they override `also` where both have the same name.
  const chosen = [...items.flatMap(({ also = [] }) => also), ...items.flatMap(({ values }) => values)];
  for (const { type, value } of chosen) {
    if (value !== undefined) grouped.set(type, [...(grouped.get(type) ?? []), value].flat() as (number | string)[]);
  }
  return Object.fromEntries(
    [...grouped].flatMap(([type, values]) => {
      const value: Value = values.length === 1 ? (values[0] ?? '') : [...new Set(values)];
      if (mapping[type]) return [mapping[type](value)];
      return type.startsWith('_') ? [] : [[type, value]];
    }),
  );
};
