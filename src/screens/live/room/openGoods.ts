import type { GoodsRow } from '../../../framework/api/records/goods';
import { ESocketLiveUserStatus } from '../../../framework/config/enums/messages';
import { Navigator } from '../../../framework/navigation/Navigator';
import { refreshByOutter } from '../../../utils/item/refreshByOutter';
import { LivingPageHolder } from './LivingPageHolder';

type Opened = Pick<GoodsRow, 'gid' | 'item_pic_url' | 'item_title' | 'item_price_pifa' | 'item_no'>;

/** Opens goods of the room, which shrinks to the small window. An open goods page is reused. */
export const openGoods = ({ gid, item_pic_url, item_title, item_price_pifa, item_no }: Opened): void => {
  const room = LivingPageHolder.getInstance();
  room?.setWindowModel();
  if (Navigator.getNavigationState().routes?.at(-1)?.name === 'ROUTES_ITEM_DETAIL') refreshByOutter(gid);
  else
    Navigator.to('ROUTES_ITEM_DETAIL', {
      id: gid,
      itemImg: item_pic_url,
      itemTitle: item_title,
      itemPrice: item_price_pifa,
      itemNo: item_no,
    });
  room?.chat.reportAction(ESocketLiveUserStatus.click, gid);
};
