import type { Yuan } from '@/framework/api/records/money';
import { EGoodsTag } from '@/framework/config/enums/goods';
import { Navigator } from '@/framework/navigation/Navigator';
import type { Id, ParamsOf } from '@/framework/navigation/ScreenParams';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';
import { checkIsPostageFree } from '@/utils/item/tags';
import type { GoodsItem } from './GoodsItem';

type Facts = 'item_title' | 'item_pic_url' | 'item_no' | 'is_pre_sale' | 'tags' | 'sid' | 'zdid' | 'spm';

/** What the previous screen knows of a goods. */
export interface KnownGoods extends Partial<Pick<GoodsItem, Facts>> {
  gid: Id;
  item_price_pifa?: Yuan | string;
}

/** Opens a goods' page, which first shows what is already known, and asks for a known stall at the same time. */
export const openGoods = (goods: KnownGoods, channel?: Id): void =>
  Navigator.to('ROUTES_ITEM_DETAIL', {
    id: goods.gid,
    itemTitle: goods.item_title,
    itemPrice: goods.item_price_pifa,
    itemImg: goods.item_pic_url,
    itemNo: goods.item_no,
    isPostageFree: checkIsPostageFree(goods),
    isPreSale: Boolean(goods.is_pre_sale),
    sid: goods.sid,
    zdid: goods.zdid,
    channel,
    spm: goods.spm,
  });

/** The same for the page: goods without a `gid`, which stand in for the real ones until those have come. */
export const knownGoods = ({
  itemTitle,
  itemPrice,
  itemImg,
  itemNo,
  isPostageFree,
  isPreSale,
  zdid,
}: Omit<ParamsOf<'ROUTES_ITEM_DETAIL'>, 'id'>): Partial<LoadedGoods> => ({
  item_title: itemTitle,
  item_price_pifa: Number(itemPrice) || undefined,
  item_pic_url: itemImg,
  item_no: itemNo,
  tags: isPostageFree ? [EGoodsTag.POSTAGEFREE] : [],
  is_pre_sale: isPreSale ? 1 : 0,
  zdid,
});
