import { prefetchAdvert } from '../../../components/guide/prefetchAdvert';
import type { Advert } from '../../api/records/advert';
import type { AppFeConfig } from '../../api/records/appConfig';
import { below } from '../../store/stateKey';
import { Store } from '../../store/Store';
import { STATEKEYS } from '../../store/stateKeys';

const KEPT = STATEKEYS.INDEX_START_KEPT;

/** An older advert may speak of something that is over. */
const DAY = 86_400_000;

/**
 * What the platform said at the last start: nobody waits to hear it again. Only an advert that is old, or of another
 * site, is left out.
 */
export const readKeptStart = (): { config: AppFeConfig; advert?: Advert } | undefined => {
  const { config, launch } = Store.get(KEPT) || {};
  if (!config) return undefined;
  const isCurrent =
    launch?.zdid === Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid && Math.abs(Date.now() - (launch?.time ?? 0)) < DAY;
  return { config, advert: isCurrent ? launch?.advert : undefined };
};

/** Whether calls go without pinned keys: unless the platform demands them. */
export const setPinning = ({ isHttpsVerify }: AppFeConfig): void =>
  Store.update(STATEKEYS.DISABLE_SSL_VERIFY, isHttpsVerify !== true);

/** Before anything is drawn that asks the configuration. */
export const takeKeptConfig = (): void => {
  const { config } = readKeptStart() ?? {};
  if (!config) return;
  Store.update(STATEKEYS.APP_FECONFIG, config);
  setPinning(config);
};

/** Couriers' passwords must not lie on the phone. */
export const keepConfig = ({ express: _secret, ...config }: AppFeConfig): void =>
  Store.update(below(KEPT, 'config'), config);

/** The advert's picture is kept with it: it must stand at once. */
export const keepAdvert = async (zdid: number, advert?: Advert): Promise<void> => {
  if (advert && !(await prefetchAdvert(advert))) return;
  Store.update(below(KEPT, 'launch'), { zdid, advert, time: Date.now() });
};

export const forgetStart = (): void => Store.update(KEPT, {});
