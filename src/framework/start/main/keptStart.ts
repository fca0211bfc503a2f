import { prefetchAdvert } from '../../../components/guide/prefetchAdvert';
import type { Advert } from '../../api/records/advert';
import { Store } from '../../store/Store';
import { STATEKEYS } from '../../store/stateKeys';

/** An older advert may speak of something that is over. */
const DAY = 86_400_000;

/** What the platform said at the last start, as long as it can be used for this one. */
export const readKeptStart = () => {
  const kept = Store.get(STATEKEYS.INDEX_START_KEPT);
  const zdid = Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid;
  return kept && kept.zdid === zdid && Math.abs(Date.now() - kept.time) < DAY ? kept : undefined;
};

/** The advert's picture is kept with it: it must stand at once. */
export const keepStart = async (answers: { zdid: number; advert?: Advert; isSslVerifyOff: boolean }): Promise<void> => {
  if (answers.advert && !(await prefetchAdvert(answers.advert))) return;
  Store.update(STATEKEYS.INDEX_START_KEPT, { ...answers, time: Date.now() });
};

export const forgetStart = (): void => Store.update(STATEKEYS.INDEX_START_KEPT, undefined);
