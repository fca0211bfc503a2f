import NetInfo from '@react-native-community/netinfo';
import type { NetworkInfo } from './types';

// On iPhones the library would ask a foreign server every few seconds whether it can be reached. Nobody here wants to
// know: the kind of network comes from the phone itself.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const networkInfo = {
  getState: () => NetInfo.fetch(),
  subscribe: (listener) => NetInfo.addEventListener(listener),
} satisfies NetworkInfo;
