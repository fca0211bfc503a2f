import type { FilterMap, FilterValue } from '../FilterPanel';

type Value = NonNullable<FilterValue['value']> | (number | string)[];
/** A type that goes out under another name, or as something else. */
export type ParamMapping = Readonly<Record<string, (value: Value) => readonly [name: string, value: unknown]>>;

/** What a request asks for by these choices. Types that begin with "_" go out only where the mapping names them. */
export const filtersToParam = (filters: FilterMap, mapping: ParamMapping = {}): Record<string, unknown> => {
  const grouped = new Map<string, (number | string)[]>();
  const chosen = Object.values(filters).flatMap(({ selectedItems }) => selectedItems.flatMap(({ values }) => values));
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
