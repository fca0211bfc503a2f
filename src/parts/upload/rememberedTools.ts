import type { OnekeySetting } from '../../framework/api/records/upload';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

/** The tools remembered for a user; without an id, those remembered without a login. */
export const getUploadSettingsFromCache = (userId?: string): OnekeySetting[] =>
  (Store.get(STATEKEYS.USER_ONEKEY_SETTING) ?? []).filter((setting) => setting.userId === userId);

/** Stores one choice for each platform, and removes those of other users. */
export const setUploadSettingToCache = ({ channel, tool_id, upload_type, userId }: OnekeySetting): void => {
  const others = getUploadSettingsFromCache(userId).filter((setting) => String(setting.channel) !== String(channel));
  Store.update(STATEKEYS.USER_ONEKEY_SETTING, [...others, { channel, tool_id, upload_type, userId }]);
};
