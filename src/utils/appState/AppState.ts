import { AppState as PhoneAppState, type AppStateStatus } from 'react-native';
import { Request } from '../../framework/session/Request';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

export const update = (state: AppStateStatus): void => {
  const isKnown = state === 'active' || state === 'background' || state === 'inactive';
  if (isKnown) Store.update(STATEKEYS.APP_STATE, state);
  // Whoever comes back has asked for nothing yet.
  if (state === 'background' && Request.iSession) Request.iSession.isAskedFor = false;
};

/** Keeps the state's copy of whether the app is in front. Gives the way to stop. */
export const init = (): (() => void) => {
  update(PhoneAppState.currentState);
  const subscription = PhoneAppState.addEventListener('change', update);
  return () => subscription.remove();
};
