import type { GoodsDetail, ItemSku } from '../../framework/api/records/goods';
import type { StallDaifa } from '../../framework/api/records/team';
import { stateKey, type StateKey } from '../../framework/store/stateKey';
import { STATEKEYS } from '../../framework/store/stateKeys';
import type { ShopDetail } from '../shop/ShopDetail';

/** A goods with its stall, its colours and sizes, and how it stands to the user. */
export interface LoadedGoods extends GoodsDetail {
  /** Code of the answer; a goods off the shelf has none. */
  res_code?: number;
  is_team_open?: 1;
  shopInfo: ShopDetail;

  // The rest comes after the first drawing.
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
 * Where a loaded goods lies: under the route key of the goods page that shows it, as long as that page is open, and
 * under its goods id for screens that know only that.
 */
export const goodsDetailKey = (routeKeyOrGoodsId: string | number): StateKey<LoadedGoods> =>
  stateKey(`${STATEKEYS.ITEMS_DETAIL}.${routeKeyOrGoodsId}`);
