import type { OnekeySetting } from '@/framework/api/records/upload';
import { userId } from '@/framework/session/userId';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

const currentUser = (): string | undefined => userId()?.toString();

/** The tools remembered for a user: whoever is signed in, unless another one is named. */
export const getUploadSettingsFromCache = (user = currentUser()): OnekeySetting[] =>
  (Store.get(STATEKEYS.USER_ONEKEY_SETTING) ?? []).filter((setting) => setting.userId === user);

/** Stores one choice for each platform, and removes those of other users. */
export const setUploadSettingToCache = ({
  channel,
  tool_id,
  upload_type,
  userId: user = currentUser(),
}: OnekeySetting): void => {
  const others = getUploadSettingsFromCache(user).filter((setting) => String(setting.channel) !== String(channel));
  Store.update(STATEKEYS.USER_ONEKEY_SETTING, [...others, { channel, tool_id, upload_type, userId: user }]);
};
