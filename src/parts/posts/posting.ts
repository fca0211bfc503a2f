import { Alert } from '@/components/overlay/Alert';
import type { NewsShop } from '@/framework/api/records/post';
import { Navigator } from '@/framework/navigation/Navigator';
import type { NewsPublishCallbacks } from '@/framework/store/keys/circle';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { openCSQQ } from '@/utils/user/openCSQQ';
import { getNewsShopList } from '@/utils/user/ownShops';

const CAN_SEND = 1;
const CANT_SEND = 2;

const ownShops = (): readonly NewsShop[] => Store.get(STATEKEYS.NEWS_SHOP_LIST) || [];

export const maySend = ({ send_circle, remaining_count }: NewsShop): boolean =>
  send_circle === CAN_SEND && remaining_count > 0;

/** Whether a stall can't post today. */
export const checkDisabled = ({ send_circle, remaining_count }: NewsShop): boolean =>
  send_circle === CANT_SEND || remaining_count === 0;

/** Whether the button is enabled. With several stalls, the next page shows which of them may post. */
export const checkBtnActive = (shops: readonly NewsShop[]): boolean => shops.length > 1 || shops.some(maySend);

export const usedUpWords = ({ level_circle_count }: NewsShop): string =>
  `今天发布分销圈的次数（共${level_circle_count ?? 0}次）已用完`;

const showHelpDialog = (message: string): void =>
  Alert.alert({ message, cancelText: '关闭', confirmText: '联系客服', onConfirm: openCSQQ });

/** Shown for a stall whose posting is disabled, in the choice of stalls. */
export const showAlertContact = (): void => showHelpDialog('店铺功能暂无正常开启，可联系客服开启');

/** Shows why the only stall can't post. */
export const invalidToast = (): void => {
  const [shop, ...others] = ownShops();
  if (!shop || others.length > 0) return;
  if (shop.send_circle !== CAN_SEND) showHelpDialog('店铺功能暂未正常开启，可联系客服开启');
  else if (shop.remaining_count === 0) Alert.alert({ message: usedUpWords(shop), confirmText: '知道了' });
};

/** Opens the editor for a new post. `callbacks` say where to go afterwards. */
export const toPost = (callbacks: NewsPublishCallbacks): void => {
  const [shop, ...others] = ownShops();
  if (!shop) return;
  Store.update(STATEKEYS.NEWS_PUBLISH_CALLBACK, callbacks);
  if (others.length > 0) Navigator.to('ROUTES_NEWS_SELECT_SHOP');
  else if (maySend(shop)) Navigator.to('ROUTES_NEWS_SELECT_GOOD', { sid: shop.sid });
};

/** Reloads the user's stalls with their quotas if they aren't known yet, or if the quotas may be from yesterday. */
export const refreshNewsShops = async (): Promise<void> => {
  const shops = ownShops();
  const isOpen = ({ level_circle_count, remaining_count }: NewsShop): boolean =>
    !level_circle_count || !remaining_count;
  if (shops.length === 0 || shops.some(isOpen)) await getNewsShopList(true);
};
