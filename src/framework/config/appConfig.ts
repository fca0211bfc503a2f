import { deviceInfo } from '../../platform/device';
import { ApiClient } from '../api/ApiClient';
import type { AppFeConfig } from '../api/records/appConfig';
import { Store } from '../store/Store';
import { STATEKEYS } from '../store/stateKeys';

const TWO_HOURS = 7200;

/** Fetches the app's switches and lists. Never fails: without an answer it is empty, and every reader has defaults. */
export const getAppConfig = async (params?: Record<string, unknown>): Promise<AppFeConfig> => {
  const appVersion = (Store.get(STATEKEYS.APP_VERSION) ?? '').replace(/^v/, '');
  let config: AppFeConfig = {};
  try {
    const { data } = await ApiClient.temporary.getAppCofig(
      { clientType: deviceInfo.os, appVersion, ...params },
      // Called for every page of a search: one lost answer would turn its switches back to the defaults.
      // The same for everybody: a login that has ended must not keep a forced update away.
      { cache: { maxCacheTimes: Infinity, expire: TWO_HOURS }, isSkipAuth: true },
    );
    config = data ?? {};
  } catch (error) {
    console.log('远程配置读取失败', error);
  }
  Store.update(STATEKEYS.APP_FECONFIG, config);
  return config;
};

/** The switches and lists as they were last read. */
export const getAppCofigSync = (): AppFeConfig => Store.get(STATEKEYS.APP_FECONFIG) || {};
