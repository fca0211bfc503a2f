import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';

export const siteName = (siteId: string): string =>
  Store.get(STATEKEYS.SITE_LIST)?.find(({ zdid }) => String(zdid) === siteId)?.zd_name ?? '';
