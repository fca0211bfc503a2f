import { ESocketLiveUserStatus } from '@/framework/config/enums/messages';
import { Navigator } from '@/framework/navigation/Navigator';
import { type KnownGoods, openGoods } from '@/parts/goods/openGoods';
import { refreshByOutter } from '@/utils/item/refreshByOutter';
import { LivingPageHolder } from './LivingPageHolder';

/** Opens goods of the room, which shrinks to the small window. An open goods page is reused. */
export const openRoomGoods = (goods: KnownGoods & { gid: number }): void => {
  const room = LivingPageHolder.getInstance();
  room?.setWindowModel();
  if (Navigator.getNavigationState().routes?.at(-1)?.name === 'ROUTES_ITEM_DETAIL') refreshByOutter(goods.gid);
  else openGoods(goods);
  room?.chat.reportAction(ESocketLiveUserStatus.click, goods.gid);
};
