import { Store } from '../store/Store';
import { STATEKEYS } from '../store/stateKeys';

/** The user whose data the app shows. Their login may have expired. */
export const userId = (): number | undefined => Store.get(STATEKEYS.USER_INFO)?.id;
