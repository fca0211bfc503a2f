import { ApiClient } from '@/framework/api/ApiClient';
import type { SharedGoods } from '@/framework/api/records/sharedGoods';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { checkLogin } from '@/utils/user/checkLogin';

/** Uploads to the timeline. */
const TIMELINE = 6;

/** Logs that the user has shared goods to their timeline to sell them. Never fails. */
export const postLog = async (goods: SharedGoods): Promise<void> => {
  const { nick, account, token = '' } = Store.get(STATEKEYS.USER_INFO) ?? {};
  const { item_title = '', item_pic_url = '', item_price_pifa = 0 } = goods;
  try {
    if (!(await checkLogin())) return;
    await ApiClient.log.postUploadLog({
      resp_format: 'standard',
      yjsc_data: {
        dl_item_user_nick: nick || account || '',
        dk_site_id: goods.zdid ?? 0,
        dk_shop_id: goods.shopInfo?.shop_id ?? goods.sid ?? 0,
        dk_goods_id: goods.gid ?? 0,
        dk_goods_no: goods.item_no ?? '',
        dk_shop_name: goods.shop_name ?? '',
        dk_item_id: goods.item_id ?? 0,
        dk_item_price: item_price_pifa,
        dk_item_title: item_title,
        dk_item_pic_url: item_pic_url,
        dl_item_pic_url: item_pic_url,
        dk_item_type: TIMELINE,
        dl_item_type: TIMELINE,
        dl_item_price: item_price_pifa,
        dl_item_title: item_title,
        token,
      },
    });
  } catch (error) {
    console.log('上传记录提交失败', error);
  }
};
