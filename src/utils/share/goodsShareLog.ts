import { ApiClient } from '@/framework/api/ApiClient';
import type { SharedGoods } from '@/framework/api/records/sharedGoods';
import type { GoodsShareLog } from '@/framework/api/records/shareLog';
import type { Channel, Operate } from '@/framework/config/enums/shareLog';
import { changes } from '@/framework/events/changes';

export { Channel, Operate, Type } from '@/framework/config/enums/shareLog';

const APP = 2;

/** Logs that a goods was shared or its material saved. Never fails. */
export const addGoodsSharelog = async (
  channel: Channel,
  type: GoodsShareLog['type'],
  operate: Operate,
  goods: SharedGoods = {},
): Promise<void> => {
  const { zdid, shopInfo, gid, item_pic_url, item_no, item_cid } = goods;
  try {
    await ApiClient.log.addGoodsSharelog({
      terminal: APP,
      operate,
      channel,
      type,
      siteID: zdid,
      shopID: shopInfo?.shop_id,
      goodsID: gid,
      itemPic: item_pic_url,
      itemNo: item_no,
      itemCID: item_cid,
    });
    changes.emit('counts', 'upload_record');
  } catch (error) {
    console.log('分享记录提交失败', error);
  }
};
