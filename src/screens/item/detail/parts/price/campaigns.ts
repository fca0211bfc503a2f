import { openPage } from '@/utils/links/openPage';
import { siteAddress } from '@/utils/links/platformSites';

const openCampaign = (path: string) => (): void => openPage(siteAddress('mobileHost') + path);

/** The pages that explain the platform's discounts. */
export const openPostageDiscount = openCampaign('/special/y2021/youfeilijian');
export const openSpotDiscount = openCampaign('/special/y2022/xianhuolijian');
