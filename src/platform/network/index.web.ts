import type { NetworkInfo, NetworkState } from './types';

/** Desktop browsers tell only whether there is a network at all. */
const currentState = (): NetworkState => {
  const { connection, onLine } = navigator as Navigator & { connection?: { type?: string } };
  return { type: onLine ? (connection?.type ?? 'other') : 'none', isConnected: onLine };
};

export const networkInfo = {
  getState: async () => currentState(),
  subscribe: (listener) => {
    const tell = (): void => listener(currentState());
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
} satisfies NetworkInfo;
