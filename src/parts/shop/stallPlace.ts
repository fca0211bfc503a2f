import type { StallPlace } from '../../framework/api/records/stall';

/** Where a stall is: "广州 十三行 3楼 318". */
export const stallPlace = (city: string | undefined, place: Partial<StallPlace>): string =>
  [city, place.market_name, place.floor_name, place.dangkou_no].filter(Boolean).join(' ');
