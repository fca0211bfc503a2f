import { delayPromise } from '../../utils/common/delayPromise';
import type { User } from '../api/records/user';
import { sandbox } from '../config/buildConfig';
import { Store } from '../store/Store';
import { stateKey } from '../store/stateKey';

interface GivenState {
  /** Somebody who has just signed in. */
  user?: User;
  /** By state keys. */
  state: Record<string, unknown>;
}

/** Written out, so that what follows is left out of the builds that people get. */
const isOpen = __DEV__ || process.env.EXPO_PUBLIC_ENV === 'sandbox';

const PATIENCE = 2000;

const take = async (): Promise<void> => {
  const answer = await fetch(`${sandbox}/control/state`);
  const { user, state } = ((await answer.json()) as { data: GivenState }).data;
  if (user) {
    const { handleLogged } = await import('../../screens/account/login/handleLogged');
    void handleLogged({ data: user });
  }
  for (const [key, value] of Object.entries(state)) Store.update(stateKey(key), value);
};

/** The sandbox's door into the app, for looking at screens. In the browser's console the Store itself is at hand. */
export const takeGivenState = async (): Promise<void> => {
  if (!isOpen) return;
  Object.assign(globalThis, { Store });
  await Promise.race([take(), delayPromise(PATIENCE)]);
};
