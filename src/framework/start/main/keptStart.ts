import { prefetchAdvert } from '../../../components/guide/prefetchAdvert';
import type { Advert } from '../../api/records/advert';
import type { AppFeConfig } from '../../api/records/appConfig';
import { below } from '../../store/stateKey';
import { Store } from '../../store/Store';
import { STATEKEYS } from '../../store/stateKeys';

const KEPT = STATEKEYS.INDEX_START_KEPT;

/** An older advert may speak of something that is over. */
const DAY = 86_400_000;

/** The configuration of the last start; none before there was one, or where an update was due. */
export const readKeptConfig = (): AppFeConfig | undefined => Store.get(below(KEPT, 'config')) || undefined;

/** The advert of the last start, unless it is old or of another site. */
export const readKeptAdvert = (): Advert | undefined => {
  const { zdid, time, advert } = Store.get(below(KEPT, 'launch')) || {};
  const isCurrent = zdid === Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid && Math.abs(Date.now() - (time ?? 0)) < DAY;
  return isCurrent ? advert : undefined;
};

/** Whether calls go without pinned keys: unless the platform demands them. */
export const setPinning = ({ isHttpsVerify }: AppFeConfig): void =>
  Store.update(STATEKEYS.DISABLE_SSL_VERIFY, isHttpsVerify !== true);

/** Before anything is drawn that asks the configuration. */
export const takeKeptConfig = (): void => {
  const config = readKeptConfig();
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
