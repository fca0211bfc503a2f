import type { GoodsDetail } from '@/framework/api/records/goods';
import type { ChatGoods } from '@/utils/im/ChatMessage';

/** The goods of a page as a chat shows it. */
export const toChatGoods = (goods?: Partial<GoodsDetail>): ChatGoods | undefined =>
  goods?.gid
    ? {
        zdid: goods.zdid ?? 0,
        gid: goods.gid,
        itemTitle: goods.item_title ?? '',
        itemImgUrl: goods.item_pic_url ?? '',
        itemPrice: goods.item_price_pifa,
      }
    : undefined;
