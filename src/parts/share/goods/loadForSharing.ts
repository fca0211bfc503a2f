import { ApiClient } from '../../../framework/api/ApiClient';
import type { SharedGoods } from '../../../framework/api/records/sharedGoods';
import { askAgain } from '../../../utils/common/askAgain';
import { fetchGoodsRecord } from '../../../utils/item/fetchGoodsRecord';
import { getItemSku } from '../../../utils/item/getItemSku';

/** Nothing for what can't be had. */
const orNothing = async <Answer>(asked: Promise<Answer> | undefined): Promise<Answer | undefined> => {
  try {
    return await asked;
  } catch (error) {
    console.log('分享资料加载失败', error);
    return undefined;
  }
};

/** Rows of lists hold their pictures as one text, and less than a share needs. */
const isWhole = ({ item_pic_url_list }: SharedGoods): boolean => Array.isArray(item_pic_url_list);

/** Adds what a share needs of a goods and its record hasn't got. It never fails: something can always be shared. */
export const loadForSharing = async (
  goods: SharedGoods,
  { withSku = false }: { withSku?: boolean } = {},
): Promise<SharedGoods> => {
  const { gid = 0, gid_unique = '' } = goods;
  const [record, desc, sku] = await Promise.all([
    isWhole(goods) ? undefined : orNothing(fetchGoodsRecord(gid)),
    goods.desc_img_list ? undefined : orNothing(askAgain(() => ApiClient.item.getItemDesc({ id: gid }))),
    withSku && !goods.sku ? orNothing(getItemSku(gid_unique)) : undefined,
  ]);
  const whole = isWhole(goods) ? goods : { ...goods, item_pic_url_list: [], ...record };
  return { ...whole, desc_img_list: goods.desc_img_list ?? desc?.data, sku: goods.sku ?? sku };
};
