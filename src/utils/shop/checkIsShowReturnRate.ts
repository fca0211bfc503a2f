import { isInAppConfig } from '@/framework/config/isInAppConfig';

/** Some sites show the return rate of their stalls. */
export const checkIsShowReturnRate = (rate: number, zdid: number): boolean =>
  rate > 0 && isInAppConfig('siteShowReturnRate', zdid);
