import { BackHandler } from 'react-native';

/** Hears the phone's back key until the returned step is called; the last one to listen hears it alone. */
export const onBackKey = (press: () => void): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    press();
    return true;
  });
  return () => subscription.remove();
};

/** Phones have no browser whose back button could move the screens past the back key's owner. */
export const watchBrowserBack = (): void => undefined;
