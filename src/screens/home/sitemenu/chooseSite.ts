import { checkTabSite } from '@/components/site/SiteSelector';
import type { Site } from '@/framework/api/records/site';
import { EPositionSwitch } from '@/framework/config/enums/pages';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { onCartSiteChanged } from '@/utils/cart/onCartSiteChanged';
import { UEventClickNav } from '../UEventClickNav';

/** Goes back first: the screens below change to the new site once they are visible. */
export const chooseSite = async (site: Site): Promise<void> => {
  const cartSite = Store.get(STATEKEYS.SITE_CART_SITE);
  Navigator.back();
  await Navigator.checkTransition();
  Store.update(STATEKEYS.SITE_CURRENT_SITE, site);
  Store.update(STATEKEYS.POSITION_SWITCH, EPositionSwitch.off);
  checkTabSite(site.zdid);
  if (cartSite?.zdid !== site.zdid) onCartSiteChanged(site);
  await UEventClickNav('click_site', { site: site.zd_name || '' });
};
