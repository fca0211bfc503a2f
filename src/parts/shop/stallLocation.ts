import type { StallPlace } from '@/framework/api/records/stall';
import { ESite } from '@/framework/config/enums/sites';

/** On this site, stalls without a number have this text instead. */
const NO_NUMBER = 'N档';

/** Where a stall is: "广州 十三行 3楼 318". */
export const stallLocation = (
  city: string | undefined,
  { market_name, floor_name, dangkou_no, zdid }: Partial<StallPlace> & { zdid?: number },
): string => {
  const hasNumber = dangkou_no !== NO_NUMBER || zdid !== ESite.CS;
  return [city, market_name, floor_name, hasNumber && dangkou_no].filter(Boolean).join(' ');
};
