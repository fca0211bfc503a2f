import { ApiClient } from '../../framework/api/ApiClient';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { currentSite } from '../../utils/market/currentSite';

/** Whose words the Store has. */
let knownSite: number | undefined;

/** What many search for on the current site. Words of another one never stand in for them. */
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
    // An empty list ends the skeleton.
    if (site === currentSite() && site !== knownSite) Store.update(STATEKEYS.SEARCH_HOT, { goods: [], shop: [] });
  }
};
