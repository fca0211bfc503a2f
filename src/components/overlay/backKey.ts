import { BackHandler } from 'react-native';
import { Navigator } from '../../framework/navigation/Navigator';

/** Also before there are screens, which listen themselves. Returns the function that stops it. */
export const listenToBackKey = (): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', Navigator.onHardwareBackPress);
  return () => subscription.remove();
};

/** Only browsers have a back button of their own. */
export const watchBrowserBack = (): void => undefined;
