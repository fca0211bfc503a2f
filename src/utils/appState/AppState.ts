import { AppState as PhoneAppState, type AppStateStatus } from 'react-native';
import { forgetErrors } from '@/framework/api/unanswered';
import { foreground } from '@/framework/events/foreground';
import { Request } from '@/framework/session/Request';
import { userEvents } from '@/framework/session/userEvents';
import { UserToken } from '@/framework/session/UserToken';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

const isActive = (): boolean => Store.get(STATEKEYS.APP_STATE) === 'active';

const handleReturn = async (): Promise<void> => {
  // Renews an expired login first, so that its user isn't treated as a guest.
  await UserToken.checkToken();
  if (isActive()) foreground.emit('returned');
};

/**
 * Once there is another network, or a login could be renewed: loads what failed before, as for people who come back to the
 * app.
 */
export const reload = (): void => {
  forgetErrors();
  if (!isActive()) return;
  UserToken.renewNow();
  foreground.emit('left');
  void handleReturn();
};

export const update = (state: AppStateStatus): void => {
  if (state !== 'active' && state !== 'background' && state !== 'inactive') return;
  const last = Store.get(STATEKEYS.APP_STATE);
  Store.update(STATEKEYS.APP_STATE, state);
  // After the return, a refused call must not open the login by itself.
  if (state === 'background' && Request.iSession) Request.iSession.isLoginRequested = false;
  if (state !== 'active') foreground.emit('left');
  else if (last && last !== 'active') void handleReturn();
};

/** Keeps the app state in the Store up to date. Returns the function that stops it. */
export const init = (): (() => void) => {
  update(PhoneAppState.currentState);
  const subscription = PhoneAppState.addEventListener('change', update);
  const stop = userEvents.on('loginSettled', reload);
  return () => {
    subscription.remove();
    stop();
  };
};
