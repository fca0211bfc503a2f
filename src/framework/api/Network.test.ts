import { afterEach, expect, it, vi } from 'vitest';
import { networkInfo } from '../../platform/network';
import type { NetworkState } from '../../platform/network/types';
import { Store } from '../store/Store';
import { STATEKEYS } from '../store/stateKeys';
import { addConnectivityListener, initConnectivityInfo, isNetworkConnected, updateNetworkStatus } from './Network';
import { RequestError } from './RequestError';
import { untilAnswered } from './unanswered';

afterEach(() => {
  vi.restoreAllMocks();
});

const stored = () =>
  [STATEKEYS.IS_WIFI_NETWORK, STATEKEYS.IS_CELLULAR_NETWORK, STATEKEYS.IS_NONE_NETWORK].map((key) => Store.get(key));

it.each([
  ['wifi', [true, false, false]],
  ['cellular', [false, true, false]],
  ['none', [false, false, true]],
  ['unknown', [false, false, false]],
])('%s', (type, expected) => {
  new Store({ state: { globals: {} } });
  updateNetworkStatus({ type, isConnected: true });
  expect(stored()).toEqual(expected);
});

it('follows the network until it is told to stop', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(true);
  new Store({ state: { globals: {} } });
  const stop = initConnectivityInfo(() => undefined);
  await vi.waitFor(() => expect(Store.get(STATEKEYS.IS_NONE_NETWORK)).toBe(false));
  expect(await isNetworkConnected()).toBe(true);
  onLine.mockReturnValue(false);
  window.dispatchEvent(new Event('offline'));
  expect(Store.get(STATEKEYS.IS_NONE_NETWORK)).toBe(true);
  expect(await isNetworkConnected()).toBe(false);
  stop();
});

it.each<[string, string[], number, number]>([
  ['comes back', ['wifi', 'none', 'wifi'], 1, 1],
  ['comes back at a start without one', ['none', 'wifi'], 1, 1],
  ['flickers', ['none', 'wifi', 'none', 'wifi', 'none', 'cellular'], 1, 1],
  ['goes again at once', ['none', 'wifi', 'none'], 0, 0],
  ['is another one', ['wifi', 'cellular'], 0, 1],
  ['is another one after a moment without a name', ['wifi', 'unknown', 'cellular', 'cellular'], 0, 1],
  ['is another one for a moment', ['wifi', 'cellular', 'wifi'], 0, 0],
  ['stays the same', ['wifi', 'wifi'], 0, 0],
  ['gets a VPN', ['wifi', 'vpn', 'wifi', 'vpn'], 0, 0],
])('a network that %s', async (_what, types, times, timesAfterFailure) => {
  vi.spyOn(console, 'log').mockReturnValue();
  let tell = (_state: NetworkState): void => undefined;
  vi.spyOn(networkInfo, 'subscribe').mockImplementation((listener) => {
    tell = listener;
    return () => undefined;
  });
  new Store({ state: { globals: {} } });
  const countLoads = (): number => {
    const onRegained = vi.fn();
    const stop = addConnectivityListener(onRegained);
    for (const type of types) {
      tell({ type, isConnected: type !== 'none' });
      vi.advanceTimersByTime(300);
    }
    vi.advanceTimersByTime(5000);
    stop();
    return onRegained.mock.calls.length;
  };
  await untilAnswered('page', {}, async () => undefined);
  expect(countLoads()).toBe(times);
  await untilAnswered('page', {}, () => Promise.reject(new RequestError({ errorCode: 777 }))).catch(() => undefined);
  vi.advanceTimersByTime(1);
  expect(countLoads()).toBe(timesAfterFailure);
  await untilAnswered('page', {}, async () => undefined);
});
