import { ApiClient } from '../../../../framework/api/ApiClient';
import type { Region } from '../../../../framework/api/records/address';
import { childKey } from '../../../../framework/store/stateKey';
import { STATEKEYS } from '../../../../framework/store/stateKeys';
import { Store } from '../../../../framework/store/Store';
import { retryOnNetworkError } from '../../../../utils/common/retryOnNetworkError';

const PROVINCES = '0';

/** Provinces, cities and districts have their own places in the Store. */
const placeOf = (level: number, parent: string) => {
  if (level === 0) return STATEKEYS.AREA_PROVINCE_LIST;
  return childKey(level === 1 ? STATEKEYS.AREA_CITY_DATA : STATEKEYS.AREA_DISTRICT_DATA, parent);
};

export const knownRegions = (level: number, parent = PROVINCES): Region[] | undefined => {
  const regions = Store.get(placeOf(level, parent));
  return regions?.length ? regions : undefined;
};

/** What lies in a province or a city. It is asked for once. */
export const fetchRegions = async (level: number, parent = PROVINCES): Promise<Region[]> => {
  const known = knownRegions(level, parent);
  if (known) return known;
  const query = { parentID: parent, page: 1, pageSize: 10000 };
  const { data } = await retryOnNetworkError(() => ApiClient.order_commonv2.getAdministrativeRegion(query));
  Store.update(placeOf(level, parent), data.items);
  return data.items;
};
