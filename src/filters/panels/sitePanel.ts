import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { updateSites } from '../../utils/market/updateSites';
import type { FilterPanel } from '../FilterPanel';

export const SiteFilterType = { siteId: 'zdid' } as const;
export const SiteFilterPanelKey = 'siteFilterPanel';

/** All sites, of which one is always chosen. */
export const getSiteFilterPanel = async (defaultSiteId?: number): Promise<FilterPanel> => {
  const known = Store.get(STATEKEYS.SITE_LIST);
  const sites = known?.length ? known : await updateSites();
  const items = sites.map(({ zdid, zd_name }) => ({
    name: zd_name,
    values: [{ type: SiteFilterType.siteId, value: zdid }],
  }));
  const place = sites.findIndex(({ zdid }) => zdid === defaultSiteId);
  return {
    key: SiteFilterPanelKey,
    panelName: '站点',
    isRequire: true,
    numberOfLine: 3,
    autoCollapseLine: -1,
    items,
    defaultValue: items.slice(Math.max(0, place)).slice(0, 1),
  };
};
