import { ApiClient } from '@/framework/api/ApiClient';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { currentSite } from '@/utils/market/currentSite';

/** The site whose keywords are in the Store. */
let knownSite: number | undefined;

/** Loads the popular keywords of the current site. Those of another site are never shown instead. */
export const loadHotWords = async (): Promise<void> => {
  const site = currentSite();
  if (site !== knownSite) Store.update(STATEKEYS.SEARCH_HOT, undefined);
  try {
    const { data } = await ApiClient.search.getHotSearchKeys({ site_id: site });
    if (site !== currentSite()) return;
    knownSite = site;
    Store.update(STATEKEYS.SEARCH_HOT, data);
  } catch (error) {
    console.log('热门搜索未读取', error);
    // An empty list removes the skeleton.
    if (site === currentSite() && site !== knownSite) Store.update(STATEKEYS.SEARCH_HOT, { goods: [], shop: [] });
  }
};
