import { AppState as PhoneAppState, type AppStateStatus } from 'react-native';
import { foreground } from '../../framework/events/foreground';
import { Request } from '../../framework/session/Request';
import { UserToken } from '../../framework/session/UserToken';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

const isActive = (): boolean => Store.get(STATEKEYS.APP_STATE) === 'active';

const handleReturn = async (): Promise<void> => {
  // A login that has run out meanwhile is renewed before anybody takes its user for a guest.
  await UserToken.checkToken();
  if (isActive()) foreground.emit('returned');
};

export const update = (state: AppStateStatus): void => {
  if (state !== 'active' && state !== 'background' && state !== 'inactive') return;
  const last = Store.get(STATEKEYS.APP_STATE);
  Store.update(STATEKEYS.APP_STATE, state);
  // Whoever comes back has asked for nothing yet.
  if (state === 'background' && Request.iSession) Request.iSession.isLoginRequested = false;
  if (state !== 'active') foreground.emit('left');
  else if (last && last !== 'active') void handleReturn();
};

/** Keeps the state's copy of whether the app is in front. Gives the way to stop. */
export const init = (): (() => void) => {
  update(PhoneAppState.currentState);
  const subscription = PhoneAppState.addEventListener('change', update);
  return () => subscription.remove();
};
