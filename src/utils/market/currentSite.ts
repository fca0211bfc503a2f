import { ESite } from '@/framework/config/enums/sites';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

export const currentSite = (): number => Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid || ESite.GZ;
