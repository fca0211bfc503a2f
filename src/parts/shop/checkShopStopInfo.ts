import { checkShopIsSupportTag, type ServiceNumbers } from '@/components/shop/checkShopIsSupportTag';
import type { StallClosure } from '@/framework/api/records/stall';
import { EShopService } from '@/framework/config/enums/goods';
import { getShopStopInfo, type ShopStopInfo } from '@/utils/shop/getShopStopInfo';

export interface ClosingShop {
  serviceNum?: ServiceNumbers | null;
  /** A record, or its JSON text. */
  shopExtend?: StallClosure | string | null;
}

interface Closing {
  shopIsStop: boolean;
  /** A closure is announced. */
  shopWillStop: boolean;
  stopInfo: ShopStopInfo;
}

/** Whether a stall is closed now, which only its service number decides, or has announced a closure. */
export const checkShopStopInfo = ({ serviceNum, shopExtend }: ClosingShop): Closing => {
  const stopInfo = getShopStopInfo(shopExtend);
  const shopIsStop = checkShopIsSupportTag({ serviceNum }, EShopService.PAUSE_BUSINESS);
  return { shopIsStop, shopWillStop: !shopIsStop && Boolean(stopInfo.isNotStartDateYet), stopInfo };
};
