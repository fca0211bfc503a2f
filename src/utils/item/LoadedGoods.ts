import type { GoodsDetail, ItemSku } from '@/framework/api/records/goods';
import type { StallDaifa } from '@/framework/api/records/team';
import { stateKey, type StateKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import type { ShopDetail } from '../shop/ShopDetail';

/** A goods with its stall, its colours and sizes, and the user's relation to it. */
export interface LoadedGoods extends GoodsDetail {
  /** The answer's error code, set for a goods that is off the shelf. */
  res_code?: number;
  is_team_open?: 1;
  shopInfo: ShopDetail;

  // The following fields are loaded after the first rendering.
  sku?: ItemSku;
  /** The stall works with a dropship team … */
  is_exist_team?: StallDaifa['isExists'];
  /** … that is on holiday … */
  out_of_service?: StallDaifa['isOutOfService'];
  /** … or may take orders. */
  shop_status?: StallDaifa['status'];
  /** Among the user's favourites. */
  is_follow?: boolean;
  is_pre_sale?: 0 | 1;
}

/**
 * The Store key of a loaded goods: by the route key of its goods page while that is open, and by its goods id for
 * screens that know only that.
 */
export const goodsDetailKey = (routeKeyOrGoodsId: string | number): StateKey<LoadedGoods> =>
  stateKey(`${STATEKEYS.ITEMS_DETAIL}.${routeKeyOrGoodsId}`);
