import { Toast } from '@/components/overlay/Toast';
import { Navigator } from '@/framework/navigation/Navigator';
import { getTargetStuRouteName } from '@/utils/image/getTargetStuRouteName';
import { checkIsSupportSearchImage } from '@/utils/item/checkIsSupportSearchImage';
import type { GoodsItem } from './GoodsItem';

/** Opens an image search for the same goods at other stalls, or shows why there is none. */
export const searchByPicture = (goods: GoodsItem, isWithoutHangzhou?: boolean): void => {
  const { gid, item_pic_url, zdid, sid } = goods;
  if (!item_pic_url) {
    Toast.info('宝贝缺少主图', 1);
    return;
  }
  const { support, message } = checkIsSupportSearchImage({ zdid, sid }, isWithoutHangzhou);
  if (support) Navigator.to(getTargetStuRouteName(), { img_url: item_pic_url, type: 'all', gid });
  else Toast.info(message || '暂不支持图搜', 1);
};
