import type { NetworkInfo, NetworkState } from './types';

/** Desktop browsers report only whether there is a network at all. */
const currentState = (): NetworkState => {
  const { connection, onLine } = navigator as Navigator & { connection?: { type?: string } };
  return { type: onLine ? (connection?.type ?? 'other') : 'none', isConnected: onLine };
};

export const networkInfo = {
  getState: async () => currentState(),
  subscribe: (listener) => {
    const notify = (): void => listener(currentState());
    window.addEventListener('online', notify);
    window.addEventListener('offline', notify);
    return () => {
      window.removeEventListener('online', notify);
      window.removeEventListener('offline', notify);
    };
  },
} satisfies NetworkInfo;
