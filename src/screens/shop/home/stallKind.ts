import type { ImageSourcePropType } from 'react-native';
import bg_flagship from '@/components/vosk-img/bg_flagship.png';
import bg_gold from '@/components/vosk-img/bg_gold.png';
import bg_supply_chain from '@/components/vosk-img/bg_supply_chain.png';
import { checkIsSupplyChain } from '@/utils/shop/checkIsSupplyChain';
import type { ShopDetail } from '@/utils/shop/ShopDetail';

/** What the page knows of its stall, at first from the list that led here. */
export type Stall = Partial<ShopDetail> & { location_url?: string };

export type StallKind = 'supplyChain' | 'flagship' | 'gold';

/** Special stalls have a page with their own background; the first kind that matches counts. */
export const kindOf = ({ service_num, is_flagship, is_gold }: Stall): StallKind | undefined => {
  if (checkIsSupplyChain(service_num)) return 'supplyChain';
  if (is_flagship) return 'flagship';
  return is_gold ? 'gold' : undefined;
};

/** Whether this is the complete record: lists contain only a part of it. */
export const isComplete = ({ kefu_info }: Stall): boolean => kefu_info !== undefined;

/** Whether it is known which kind of page the stall has; the opener may have passed only its name. */
export const isKindKnown = (stall: Stall): boolean =>
  Boolean(kindOf(stall)) || stall.is_flagship !== undefined || isComplete(stall);

export const backgrounds: Record<StallKind, ImageSourcePropType> = {
  supplyChain: bg_supply_chain,
  flagship: bg_flagship,
  gold: bg_gold,
};
