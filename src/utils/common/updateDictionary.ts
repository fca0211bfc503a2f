import { ApiClient } from '../../framework/api/ApiClient';
import type { Dictionary } from '../../framework/api/records/dictionary';
import { API_HEADER } from '../../framework/config/enums/constants';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

/** Reads the lists and links that the platform gives all screens. */
export const updateDictionary = async (): Promise<void> => {
  const { data } = await ApiClient.common.getDictionary({}, API_HEADER.V2);
  // Without a key the answer is the whole dictionary.
  if (data) Store.update(STATEKEYS.DICTIONARY, data as Dictionary);
};
