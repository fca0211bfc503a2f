import { delayPromise } from '@/utils/common/delayPromise';
import type { User } from '../api/records/user';
import { sandboxUrl } from '../config/buildConfig';
import { Store } from '../store/Store';
import { stateKey } from '../store/stateKey';

interface SandboxState {
  /** A user to sign in. */
  user?: User;
  /** By state keys. */
  state: Record<string, unknown>;
}

/** Written out in full, so that the bundler removes the following code from release builds. */
const isSandboxBuild = __DEV__ || process.env.EXPO_PUBLIC_ENV === 'sandbox';

const MAX_WAIT = 2000;

const fetchAndApply = async (): Promise<void> => {
  const answer = await fetch(`${sandboxUrl}/control/state`);
  const { user, state } = ((await answer.json()) as { data: SandboxState }).data;
  if (user) {
    const { handleLogged } = await import('@/screens/account/login/handleLogged');
    void handleLogged({ data: user });
  }
  for (const [key, value] of Object.entries(state)) Store.update(stateKey(key), value);
};

/**
 * Lets the sandbox set the app's state, to look at screens in development. In the browser's console, the Store is
 * available itself.
 */
export const applySandboxState = async (): Promise<void> => {
  if (!isSandboxBuild) return;
  Object.assign(globalThis, { Store });
  await Promise.race([fetchAndApply(), delayPromise(MAX_WAIT)]);
};
