import type { ChatCustomData } from '@/framework/api/records/chat';
import type { Goods } from '../goods/goods';
import { goodsPicture } from '../goods/goodsPictures';

/** The goods data that is attached to a chat message. */
export const goodsCard = (goods: Goods, type: 'link' | 'preview'): ChatCustomData => ({
  type,
  title: goods.title,
  goodsImageUrl: goodsPicture(goods),
  price: goods.pricePifa,
  gid: String(goods.gid),
  zdid: String(goods.stall.zdid),
  goodsNo: '',
  asking: true,
});
