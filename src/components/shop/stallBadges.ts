import { EShopService } from '@/framework/config/enums/goods';
import { ESite } from '@/framework/config/enums/sites';
import { checkShopIsSupportTag, type ServiceNumbers } from './checkShopIsSupportTag';
import type { StallBadge } from './stallIcons';

/** The fields of a stall's record from which its badges are derived. */
export interface ShopCaption {
  service_num?: ServiceNumbers | null;
  is_flagship?: number | boolean;
  is_gold?: number | boolean;
  is_cross_site?: number | boolean;
  vip_level?: number | string;
  renqi?: number | string;
  created?: string;
  zdid?: number;
}

/** A stall's badges in their order, without the years. A supply-chain stall has no strength badge. */
export const badgesOf = (stall: ShopCaption): StallBadge[] => {
  const isSupplyChain = checkShopIsSupportTag({ serviceNum: stall.service_num }, EShopService.SUPPLYCHAIN);
  const badges: (StallBadge | undefined | false)[] = [
    isSupplyChain && (stall.is_cross_site ? 'isSupplyChain2' : 'isSupplyChain1'),
    !isSupplyChain && Boolean(stall.is_flagship) && (stall.is_cross_site ? 'strength2' : 'strength1'),
    Boolean(stall.is_gold) && (stall.zdid === ESite.XT ? 'isGoldXt' : 'isGold'),
    stall.renqi === 10 && 'renqi1',
    stall.renqi === 1 && 'renqi2',
  ];
  return badges.filter((badge) => Boolean(badge)) as StallBadge[];
};
