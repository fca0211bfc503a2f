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

const lockMessages = ['只能修改县区以内的地址。', '只能修改市以内的地址。', '不允许修改地址。'];

/** Why a level can't be changed. The deepest locked one decides. */
export const lockMessage = (areas: AreaSelection, level: number): string | undefined =>
  areas[level]?.isReadonly ? lockMessages[areas.findLastIndex(({ isReadonly }) => isReadonly)] : undefined;
