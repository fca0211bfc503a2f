import { ApiClient } from '../../../framework/api/ApiClient';
import { getDeviceChannel } from '../../../framework/config/getDeviceChannel';
import { Request } from '../../../framework/session/Request';
import { UserToken } from '../../../framework/session/UserToken';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { Store } from '../../../framework/store/Store';
import { forThisUser } from '../../../utils/user/forThisUser';

/** Reloads the user's record after the platform has changed it. */
export const reloadUser = async (): Promise<void> => {
  await UserToken.refreshToken();
  const token = Request.iSession?.jwt ?? '';
  const { data } = await forThisUser(ApiClient.user.getUserInfo({ token, channel: getDeviceChannel() }));
  Store.update(STATEKEYS.USER_INFO, { ...Store.get(STATEKEYS.USER_INFO), ...data });
};
