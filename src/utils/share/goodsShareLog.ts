import { ApiClient } from '../../framework/api/ApiClient';
import type { GoodsShareLog } from '../../framework/api/records/shareLog';
import type { LoadedGoods } from '../item/LoadedGoods';

/** Where a goods went. */
export const Channel = { wechat: 201, friendCircle: 202, qq: 203, qzone: 204, local: 301 } as const;
export const Type = { upload: 1, share: 2, download: 3 } as const;
/** With which material. */
export const Operate = { multi: 2, splitJoint: 3, applet: 4, mainPicture: 5, clip: 6 } as const;

const APP = 2;

type ValueOf<Codes> = Codes[keyof Codes];

/** Notes that a goods was shared or its material saved. Never fails. */
export const addGoodsSharelog = async (
  channel: ValueOf<typeof Channel>,
  type: GoodsShareLog['type'],
  operate: ValueOf<typeof Operate>,
  goods: Partial<LoadedGoods> = {},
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
  } catch (error) {
    console.log('分享记录提交失败', error);
  }
};
