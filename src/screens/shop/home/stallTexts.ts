import type { StallService } from '@/framework/api/records/dictionary';
import { parseDate } from '@/framework/date/parseDate';
import { stallLocation } from '@/parts/shop/stallLocation';
import { ESiteMap } from '@/framework/config/enums/sites';
import { stringToArray } from '@/utils/common/stringToArray';
import { format } from '@/utils/date/format';
import { checkIsSupplyChain } from '@/utils/shop/checkIsSupplyChain';
import type { Stall } from './stallKind';

export const hasBadges = ({ service_num, is_flagship, is_gold, renqi, vip_level }: Stall): boolean =>
  checkIsSupplyChain(service_num) || Boolean(is_flagship || is_gold || renqi || vip_level);

/** The city is shown only if it isn't the buyer's current site. */
export const locationText = (stall: Stall, currentSite?: number | string): string => {
  const isOtherSite = Boolean(stall.zdid && currentSite) && stall.zdid !== currentSite;
  return stallLocation(isOtherSite ? ESiteMap.get(stall.zdid ?? 0) : undefined, stall);
};

/** The names of what the stall promises, in the platform's order. */
export const servicesOf = ({ service_num }: Stall, dictionary: readonly StallService[] = []): string[] => {
  const offered = stringToArray(service_num);
  return dictionary.filter(({ id }) => offered.includes(String(id))).map(({ title }) => title);
};

export const vipText = ({ vip_level, is_flagship, flagship_end_time, vip_end }: Stall): string => {
  if (!vip_level) return '非vip';
  const end = is_flagship ? flagship_end_time : vip_end;
  return end && !Number.isNaN(parseDate(end).getTime()) ? `${format(end, 'yyyy-MM-dd')}到期` : '';
};
