import { Navigator } from '../../framework/navigation/Navigator';
import type { ParamsOf } from '../../framework/navigation/ScreenParams';
import type { ShopDetail } from '../../utils/shop/ShopDetail';

/** What an opener knows of a stall: its page shows that until it has loaded. */
export interface KnownStall extends Partial<ShopDetail> {
  /** Its newest goods. */
  image?: string;
}

const known = new Map<string, KnownStall>();

export const knownStall = (id: number | string | undefined): KnownStall | undefined => known.get(String(id));

export const rememberStall = (id: number | string, stall: KnownStall): void => {
  known.set(String(id), { ...knownStall(id), ...stall });
};

/** Opens a stall's page, which begins with what is known of the stall here. */
export const openShop = (stall: KnownStall, params: ParamsOf<'ROUTES_SHOP_DETAIL'>): void => {
  rememberStall(params.id, stall);
  Navigator.to('ROUTES_SHOP_DETAIL', params);
};
