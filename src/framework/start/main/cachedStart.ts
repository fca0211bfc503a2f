import { prefetchAdvert } from '@/components/guide/prefetchAdvert';
import type { Advert } from '@/framework/api/records/advert';
import type { AppFeConfig } from '@/framework/api/records/appConfig';
import { readAppConfig } from '@/framework/config/readAppConfig';
import { childKey } from '@/framework/store/stateKey';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

const CACHE_KEY = STATEKEYS.INDEX_START_KEPT;

/** Milliseconds for which the advert of the last start may be shown: an older one may be out of date. */
const DAY = 86_400_000;

/** The configuration of the last start; undefined at the first one, or if an update was required. */
export const getCachedConfig = (): AppFeConfig | undefined => readAppConfig(Store.get(childKey(CACHE_KEY, 'config')));

/** The advert of the last start, unless it is too old or from another site. */
export const getCachedAdvert = (): Advert | undefined => {
  const { zdid, time, advert } = Store.get(childKey(CACHE_KEY, 'launch')) || {};
  const isCurrent = zdid === Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid && Math.abs(Date.now() - (time ?? 0)) < DAY;
  return isCurrent ? advert : undefined;
};

/** Whether requests are sent without certificate pinning: only if the platform doesn't require it. */
export const setPinning = ({ isHttpsVerify }: AppFeConfig): void =>
  Store.update(STATEKEYS.DISABLE_SSL_VERIFY, isHttpsVerify !== true);

/** Must run before anything that reads the configuration renders. */
export const applyCachedConfig = (): void => {
  const config = getCachedConfig();
  if (!config) return;
  Store.update(STATEKEYS.APP_FECONFIG, config);
  setPinning(config);
};

/** The couriers' passwords must not be stored on the phone. */
export const cacheConfig = ({ express: _secret, ...config }: AppFeConfig): void =>
  Store.update(childKey(CACHE_KEY, 'config'), config);

/** The advert's picture is cached, too, so that it can be shown at once. */
export const cacheAdvert = async (zdid: number, advert?: Advert): Promise<void> => {
  if (advert && !(await prefetchAdvert(advert))) return;
  Store.update(childKey(CACHE_KEY, 'launch'), { zdid, advert, time: Date.now() });
};

export const clearCachedStart = (): void => Store.update(CACHE_KEY, {});
