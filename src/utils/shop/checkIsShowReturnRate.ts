import { isInAppConfig } from '../../framework/config/isInAppConfig';

/** Some sites show how much of its goods a stall takes back. */
export const checkIsShowReturnRate = (rate: number, siteID: number): boolean =>
  rate > 0 && isInAppConfig('siteShowReturnRate', siteID);
