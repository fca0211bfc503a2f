import { delayPromise } from '../../utils/common/delayPromise';
import type { User } from '../api/records/user';
import { sandboxUrl } from '../config/buildConfig';
import { Store } from '../store/Store';
import { stateKey } from '../store/stateKey';

interface SandboxState {
  /** Somebody who has just signed in. */
  user?: User;
  /** By state keys. */
  state: Record<string, unknown>;
}

/** Written out, so that what follows is left out of the builds that people get. */
const isSandboxBuild = __DEV__ || process.env.EXPO_PUBLIC_ENV === 'sandbox';

const MAX_WAIT = 2000;

const fetchAndApply = async (): Promise<void> => {
  const answer = await fetch(`${sandboxUrl}/control/state`);
  const { user, state } = ((await answer.json()) as { data: SandboxState }).data;
  if (user) {
    const { handleLogged } = await import('../../screens/account/login/handleLogged');
    void handleLogged({ data: user });
  }
  for (const [key, value] of Object.entries(state)) Store.update(stateKey(key), value);
};

/** Lets the sandbox put the app into a state, for looking at screens. The browser's console has the Store itself. */
export const applySandboxState = async (): Promise<void> => {
  if (!isSandboxBuild) return;
  Object.assign(globalThis, { Store });
  await Promise.race([fetchAndApply(), delayPromise(MAX_WAIT)]);
};
