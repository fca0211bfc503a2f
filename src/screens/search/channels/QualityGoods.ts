import type { GoodsIndexQuery } from '../../../framework/api/records/goodsSearch';
import { EGoodsTag, EShopService } from '../../../framework/config/enums/goods';
import type { GoodsChoice } from '../goods/goodsChoice';
import { ChannelGoods } from './ChannelGoods';

/** Goods that the platform has looked at, of stalls that it works with. */
export class QualityGoods extends ChannelGoods {
  protected override narrowTo({ service }: GoodsChoice): GoodsIndexQuery {
    return {
      tags: [EGoodsTag.QUALITY],
      ...(!service && { shopServiceNums: [EShopService.TEAM_TAVO] }),
      isMerge: true,
    };
  }
}
