import { Modal } from '@/components/overlay/Modal';
import { Toast } from '@/components/overlay/Toast';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { onCartSiteChanged } from '@/utils/cart/onCartSiteChanged';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import { updateSites } from '@/utils/market/updateSites';

const loadSites = async () => {
  const cached = Store.get(STATEKEYS.SITE_LIST) ?? [];
  if (cached.length > 0) return cached;
  Toast.loading('获取站点列表');
  await updateSites();
  const sites = Store.get(STATEKEYS.SITE_LIST) ?? [];
  // A failure has its own toast by now.
  if (sites.length > 0) Toast.hide();
  return sites;
};

/** Lets the buyer look into the cart of another site; the app's own site stays. */
export const selectCartSite = async (): Promise<void> => {
  try {
    const sites = await loadSites();
    if (sites.length === 0) return;
    const cartSite = Store.get(STATEKEYS.SITE_CART_SITE)?.zdid;
    Modal.showPicker('选择站点', sites, {
      currentIndex: Math.max(
        0,
        sites.findIndex(({ zdid }) => zdid === cartSite),
      ),
      fieldNames: { value: 'zdid', label: 'zd_name' },
      onFinished: (_zdid, site) => {
        if (site.zdid !== cartSite) onCartSiteChanged(site);
      },
    });
  } catch (error) {
    Toast.hide();
    friendlyTipsForError(error, '选择站点失败', true);
  }
};
