import type { GoodsIndexQuery } from '../../../framework/api/records/goodsSearch';
import { EGoodsTag, EShopService } from '../../../framework/config/enums/goods';
import { ChannelGoods } from './ChannelGoods';

/** Goods that the platform has looked at, of stalls that it works with. */
export class QualityGoods extends ChannelGoods {
  protected override channelQuery(): GoodsIndexQuery {
    return { tags: [EGoodsTag.QUALITY], shopServiceNum: EShopService.TEAM_TAVO, isMerge: true };
  }
}
