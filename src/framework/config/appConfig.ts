import { deviceInfo } from '../../platform/device';
import { ApiClient } from '../api/ApiClient';
import type { AppFeConfig } from '../api/records/appConfig';
import { Store } from '../store/Store';
import { STATEKEYS } from '../store/stateKeys';

const TWO_HOURS = 7200;

/**
 * Loads the app's switches and lists. Never fails: after a failure it returns an empty record, and every use has
 * defaults.
 */
export const getAppConfig = async (params?: Record<string, unknown>): Promise<AppFeConfig> => {
  const appVersion = (Store.get(STATEKEYS.APP_VERSION) ?? '').replace(/^v/, '');
  let config: AppFeConfig = {};
  try {
    const { data } = await ApiClient.temporary.getAppCofig(
      { clientType: deviceInfo.os, appVersion, ...params },
      // Cached, because every page of a search calls this, and a failed request would reset its switches to the
      // defaults. Without the user token, because the answer is the same for everybody, and an expired login must not
      // prevent a forced update.
      { cache: { maxCacheTimes: Infinity, expire: TWO_HOURS }, isSkipAuth: true },
    );
    config = data ?? {};
  } catch (error) {
    console.log('远程配置读取失败', error);
  }
  Store.update(STATEKEYS.APP_FECONFIG, config);
  return config;
};

/** The last loaded switches and lists. */
export const getAppCofigSync = (): AppFeConfig => Store.get(STATEKEYS.APP_FECONFIG) || {};
