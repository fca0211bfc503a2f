import NetInfo from '@react-native-community/netinfo';
import type { NetworkInfo } from './types';

// On iPhones the library would contact a foreign server every few seconds to test whether it can be reached. The app
// doesn't need that: the kind of network comes from the phone itself.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const networkInfo = {
  getState: () => NetInfo.fetch(),
  subscribe: (listener) => NetInfo.addEventListener(listener),
} satisfies NetworkInfo;
