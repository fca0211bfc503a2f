/** A province, a city or a district that was chosen. */
export interface ChosenRegion {
  id: string;
  /** Missing where only the ids are known yet. */
  areaName?: string;
  isReadonly?: boolean;
}

/** Province, city, district, as far as they are chosen. */
export type AreaSelection = readonly ChosenRegion[];

export const namesOf = (areas: AreaSelection): string => areas.map(({ areaName = '' }) => areaName).join('');

const refusals = ['只能修改县区以内的地址。', '只能修改市以内的地址。', '不允许修改地址。'];

/** Why a level can't be gone back to; the deepest one that is closed has the word. */
export const refusalOf = (areas: AreaSelection, level: number): string | undefined =>
  areas[level]?.isReadonly ? refusals[areas.findLastIndex(({ isReadonly }) => isReadonly)] : undefined;
