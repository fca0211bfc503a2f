import type { OnekeySetting } from '../../framework/api/records/upload';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

/** Of one user; without an id those that nobody signed in for. */
export const getUploadSettingsFromCache = (userId?: string): OnekeySetting[] =>
  (Store.get(STATEKEYS.USER_ONEKEY_SETTING) ?? []).filter((setting) => setting.userId === userId);

/** Keeps one choice for each platform, and no other user's. */
export const setUploadSettingToCache = ({ channel, tool_id, upload_type, userId }: OnekeySetting): void => {
  const others = getUploadSettingsFromCache(userId).filter((setting) => String(setting.channel) !== String(channel));
  Store.update(STATEKEYS.USER_ONEKEY_SETTING, [...others, { channel, tool_id, upload_type, userId }]);
};
