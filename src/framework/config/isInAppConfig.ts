import { isList } from 'immutable';
import type { AppFeConfig } from '../api/records/appConfig';
import { childKey } from '../store/stateKey';
import { Store } from '../store/Store';
import { STATEKEYS } from '../store/stateKeys';

type ListName = {
  [Name in keyof AppFeConfig]-?: NonNullable<AppFeConfig[Name]> extends number[] ? Name : never;
}[keyof AppFeConfig];

/** Whether a list of the remote configuration contains a site or a stall; false before the configuration has loaded. */
export const isInAppConfig = (list: ListName, id: number | string | null | undefined): boolean => {
  // `getStored` makes no copy: every card of every list calls this.
  const ids = Store.getStored(childKey(STATEKEYS.APP_FECONFIG, list));
  return isList(ids) && ids.some((listed) => String(listed) === String(id));
};
