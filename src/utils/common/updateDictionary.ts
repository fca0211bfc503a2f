import { ApiClient } from '@/framework/api/ApiClient';
import type { Dictionary } from '@/framework/api/records/dictionary';
import { API_HEADER } from '@/framework/config/enums/constants';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** Loads the platform's dictionary, whose lists and links all screens use. */
export const updateDictionary = async (): Promise<void> => {
  const { data } = await ApiClient.common.getDictionary({}, API_HEADER.V2);
  // Without a key the answer is the whole dictionary.
  if (data) Store.update(STATEKEYS.DICTIONARY, data as Dictionary);
};
