import { ApiClient } from '../../../framework/api/ApiClient';
import type { User } from '../../../framework/api/records/user';
import { RequestError } from '../../../framework/api/RequestError';
import { CONSTANTS } from '../../../framework/config/constants';
import { changes } from '../../../framework/events/changes';
import { Request } from '../../../framework/session/Request';
import { userEvents } from '../../../framework/session/userEvents';
import { Store } from '../../../framework/store/Store';
import { stateKey } from '../../../framework/store/stateKey';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { chatLogin } from '../../../utils/im/chatLogin';
import { fetchMsgCaption } from '../../../utils/message/fetchMsgCaption';
import { updateOrderCount, updateOrderNavs } from '../../../utils/order/orderNavs';
import { getUserShopInfo } from '../../../utils/shop/getUserShopInfo';
import { getInvalidShopList } from '../../../utils/shop/ownStalls';
import { removeDraftsOfOthers } from '../../../utils/drafts/Draft';
import { clearUserData } from '../../../utils/user/clearUserData';
import { updateCookies } from '../../../utils/user/cookies';
import { getNewsShopList } from '../../../utils/user/ownShops';
import { updateUserCount } from '../../../utils/user/updateUserCount';
import { putUserChangeRole, USER_ROLE } from '../../../utils/user/userRole';

interface LoginOptions {
  /** The account name as the user typed it. */
  username?: string;
}

const syncPlayedVideos = async (): Promise<void> => {
  const uniqueId = Store.get(STATEKEYS.UNIQUE_ID) ?? '';
  await ApiClient.video.getSyncPlayedVideo({ uniqueId }, { isShowError: false }).catch(() => undefined);
};

/** A user with a stall acts as that stall. */
const chooseRole = async (): Promise<void> => {
  const stall = await getUserShopInfo();
  if (stall?.sid) Store.update(STATEKEYS.USER_SELECTED_ROLE, USER_ROLE.shop);
  putUserChangeRole(stall?.sid ? 2 : 1);
};

/** Loads what every screen expects of somebody who is signed in. */
const loadOwnData = async (): Promise<void> => {
  // The chat screens show it when this fails.
  void chatLogin();
  if (Store.get(STATEKEYS.SITE_CART_SITE)?.zdid) changes.emit('cart');
  void updateOrderNavs();
  void updateOrderCount();
  void getInvalidShopList();
  await chooseRole();
  void updateUserCount();
  void getNewsShopList();
  void syncPlayedVideos();
  void fetchMsgCaption({ isSilent: true });
};

/** A user whose login has expired was never signed out: the next one must not see their cart and messages. */
const clearPreviousUser = (id: number): void => {
  const last = Store.get(STATEKEYS.USER_INFO)?.id;
  if (last && last !== id) clearUserData();
  removeDraftsOfOthers(id);
};

/**
 * Where every way of signing in ends. When it returns the user is signed in; what depends on them arrives while the
 * next screen opens, so no login screen waits for the promise. It throws at once when the answer signs nobody in,
 * whatever its code says.
 */
export const handleLogged = (answer: { data?: User }, { username }: LoginOptions = {}): Promise<void> => {
  const { data } = answer;
  if (!data?.token) throw new RequestError({});
  const { token, account, tel } = data;
  clearPreviousUser(data.id);
  // Before all else, because others wait for this login.
  Request.iSession?.onRefreshSuccess(token);
  Store.update(CONSTANTS.TOKEN_KEY, token);
  const user = { info: data, account: { account: username || account }, isLogged: true };
  Store.update(stateKey('user'), user);
  userEvents.emit('userUpdate', user);
  Store.update(STATEKEYS.LOGIN_ACCOUNT, { account, tel });
  void updateCookies(data);
  return loadOwnData();
};
