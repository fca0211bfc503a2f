import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { EGoodsTag, EShopService } from '@/framework/config/enums/goods';
import { ChannelGoods } from './ChannelGoods';

/** Goods that the platform has inspected, of its partner stalls. */
export class QualityGoods extends ChannelGoods {
  protected override channelQuery(): GoodsIndexQuery {
    return { tags: [EGoodsTag.QUALITY], shopServiceNum: EShopService.TEAM_TAVO, isMerge: true };
  }
}
