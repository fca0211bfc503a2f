import { areaList } from '@vant/area-data';
import type { Region } from '../api/records/address';

/*
 * The country's provinces, cities and districts by their codes: two digits for each level, then zeros. The table is
 * large: the app loads this file only when it has to read an address itself.
 */

const CODE_LENGTH = 6;
/** Districts that were merged into others, but are still in the table. */
const ABOLISHED = new Set(['320611', '350402', '370634']);

const toRegions = (names: Record<string, string>): Region[] =>
  Object.entries(names).flatMap(([id, name]) => (ABOLISHED.has(id) ? [] : { id, name }));

/** Provinces, cities, districts. */
export const regionLevels: readonly (readonly Region[])[] = [
  toRegions(areaList.province_list),
  toRegions(areaList.city_list),
  toRegions(areaList.county_list),
];

const byId = new Map(regionLevels.flat().map((region) => [region.id, region]));

/** A region with its parents before it, the province first. */
export const regionPathTo = (id: string): Region[] => {
  const ids = regionLevels.map((_level, index) => id.slice(0, 2 * (index + 1)).padEnd(CODE_LENGTH, '0'));
  return [...new Set(ids)].flatMap((code) => byId.get(code) ?? []);
};

/** Whether a region is part of another, at any level. */
export const isInRegion = (id: string, parent: string): boolean =>
  id !== parent && id.startsWith(parent.replace(/(00)+$/, ''));

/** The regions one level below; those of "0" are the provinces. */
export const getChildRegions = (parent: string): readonly Region[] => {
  if (parent === '0') return regionLevels[0] ?? [];
  const inside = regionLevels[regionPathTo(parent).length] ?? [];
  return inside.filter(({ id }) => isInRegion(id, parent));
};
