import { isInAppConfig } from '@/framework/config/isInAppConfig';

/** Some sites don't show how long a stall has been open. */
export const isHideShopYears = ({ zdid }: { zdid?: number | null }): boolean => isInAppConfig('siteHideShopYear', zdid);
