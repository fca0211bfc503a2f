import { isList } from 'immutable';
import type { AppFeConfig } from '../api/records/appConfig';
import { childKey } from '../store/stateKey';
import { Store } from '../store/Store';
import { STATEKEYS } from '../store/stateKeys';

type ListName = {
  [Name in keyof AppFeConfig]-?: NonNullable<AppFeConfig[Name]> extends number[] ? Name : never;
}[keyof AppFeConfig];

/** Whether a list of the remote configuration names a site or a stall. Before it is loaded, no list names any. */
export const isInAppConfig = (list: ListName, id: number | string | null | undefined): boolean => {
  // Without a copy, as every card of every list calls this.
  const ids = Store.getStored(childKey(STATEKEYS.APP_FECONFIG, list));
  return isList(ids) && ids.some((listed) => String(listed) === String(id));
};
