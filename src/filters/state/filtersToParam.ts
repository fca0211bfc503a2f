import type { FilterMap, FilterValue } from '../FilterPanel';

type Value = NonNullable<FilterValue['value']> | (number | string)[];
/** A type that goes out under another name, or as something else. */
export type ParamMapping = Readonly<Record<string, (value: Value) => readonly [name: string, value: unknown]>>;

/** Types that go out as lists, also when there is one value. */
export const asLists = (...types: readonly string[]): ParamMapping =>
  Object.fromEntries(types.map((type) => [type, (value) => [type, [value].flat()]]));

/** What a request asks for by these choices. Types that begin with "_" go out only where the mapping names them. */
export const filtersToParam = (filters: FilterMap, mapping: ParamMapping = {}): Record<string, unknown> => {
  const grouped = new Map<string, (number | string)[]>();
  const items = Object.values(filters).flatMap(({ selectedItems }) => selectedItems);
  // Where both go out under one name, the choice itself has the last word.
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
