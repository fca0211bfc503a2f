import { BackHandler } from 'react-native';
import { Navigator } from '@/framework/navigation/Navigator';

/** Also before there are screens, which listen themselves. Returns the function that stops it. */
export const listenToBackKey = (): (() => void) => {
  // React Native takes a function only once: with the same one, the first overlay that closes would end all listening.
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => Navigator.onHardwareBackPress());
  return () => subscription.remove();
};

/** Only browsers have a back button of their own. */
export const watchBrowserBack = (): void => undefined;
