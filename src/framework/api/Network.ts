import { networkInfo } from '@/platform/network';
import { monotonicNow } from '@/platform/monotonicClock';
import type { NetworkState } from '@/platform/network/types';
import { Store } from '../store/Store';
import { STATEKEYS } from '../store/stateKeys';
import { hasFailed } from './unanswered';

export const updateNetworkStatus = ({ type }: NetworkState): void => {
  Store.update(STATEKEYS.IS_WIFI_NETWORK, type === 'wifi');
  Store.update(STATEKEYS.IS_CELLULAR_NETWORK, type === 'cellular');
  Store.update(STATEKEYS.IS_NONE_NETWORK, type === 'none');
};

/** Milliseconds that a new network must have lasted: in a market hall it comes and goes. */
const LASTING = 1000;

/** Milliseconds in which pages may have begun to load before the network is followed. */
const HEAD_START = 60_000;

/** Android says so while a network is changing, and for a VPN over any network. */
const isVague = (type: string): boolean => type === 'unknown' || type === 'vpn';

/**
 * `onRegained`: there is a network again, or another one, such as mobile data in place of a Wi-Fi that led nowhere, and
 * something has failed since the last one began. iPhones report the same network many times.
 */
export const addConnectivityListener = (onRegained: () => void): (() => void) => {
  let lasting: ReturnType<typeof setTimeout> | undefined;
  let last: string | undefined;
  let used: string | undefined;
  let usedSince = monotonicNow() - HEAD_START;
  const unsubscribe = networkInfo.subscribe((state) => {
    const { type } = state;
    console.log('网络状态', type, state.isConnected);
    updateNetworkStatus(state);
    if (type === last || (isVague(type) && used !== 'none')) return;
    last = type;
    clearTimeout(lasting);
    if (used === undefined || type === 'none') used = type;
    if (type === used) return;
    lasting = setTimeout(() => {
      const isNeeded = hasFailed(usedSince);
      [used, usedSince] = [type, monotonicNow()];
      if (isNeeded) onRegained();
    }, LASTING);
  });
  return () => {
    clearTimeout(lasting);
    unsubscribe();
  };
};

export const removeConnectivityListener = (unsubscribe?: () => void): void => unsubscribe?.();

/** Keeps the stored state of the phone's network up to date. */
export const initConnectivityInfo = (onRegained: () => void): (() => void) => {
  networkInfo.getState().then(updateNetworkStatus, (error) => console.warn('网络状态读取失败', error));
  return addConnectivityListener(onRegained);
};

/** Whether the phone has a network at all. */
export const isNetworkConnected = async (): Promise<boolean> => {
  const { type } = await networkInfo.getState().catch(() => ({ type: 'unknown' }));
  return type !== 'none' && type !== 'unknown';
};
