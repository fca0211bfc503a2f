import { BackHandler } from 'react-native';

/** Listens to the phone's back button until the returned function is called. Only the latest listener is called. */
export const onBackKey = (press: () => void): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    press();
    return true;
  });
  return () => subscription.remove();
};

/** Only browsers have a back button of their own. */
export const watchBrowserBack = (): void => undefined;
