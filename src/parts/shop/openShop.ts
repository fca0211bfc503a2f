import { Navigator } from '@/framework/navigation/Navigator';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import type { ShopDetail } from '@/utils/shop/ShopDetail';

/** What the previous screen knows about a stall: its page shows that until it has loaded. */
export interface StallPreview extends Partial<ShopDetail> {
  /** The picture of its newest goods. */
  image?: string;
}

const previews = new Map<string, StallPreview>();

export const getStallPreview = (id: number | string | undefined): StallPreview | undefined => previews.get(String(id));

export const cacheStallPreview = (id: number | string, stall: StallPreview): void => {
  previews.set(String(id), { ...getStallPreview(id), ...stall });
};

/** Opens a stall's page, which first shows what is already known about the stall. */
export const openShop = (stall: StallPreview, params: ParamsOf<'ROUTES_SHOP_DETAIL'>): void => {
  cacheStallPreview(params.id, stall);
  Navigator.to('ROUTES_SHOP_DETAIL', params);
};
