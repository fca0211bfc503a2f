import NetInfo from '@react-native-community/netinfo';
import type { NetworkInfo } from './types';

export const networkInfo = {
  getState: () => NetInfo.fetch(),
  subscribe: (listener) => NetInfo.addEventListener(listener),
} satisfies NetworkInfo;
