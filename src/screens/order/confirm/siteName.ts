import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';

export const siteName = (siteId: number): string =>
  Store.get(STATEKEYS.SITE_LIST)?.find(({ zdid }) => zdid === siteId)?.zd_name ?? '';
