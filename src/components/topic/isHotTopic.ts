import { ESite } from '@/framework/config/enums/sites';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** Whether the current site calls its topics "电商热款". */
export const isHotTopic = (): boolean => {
  const site = Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid;
  return site === ESite.GZ || site === ESite.CS;
};
