import { afterEach, expect, it, vi } from 'vitest';
import { Store } from '../store/Store';
import { STATEKEYS } from '../store/stateKeys';
import { initConnectivityInfo, isNetworkConnected, updateNetworkStatus } from './Network';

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
  const stop = initConnectivityInfo();
  await vi.waitFor(() => expect(Store.get(STATEKEYS.IS_NONE_NETWORK)).toBe(false));
  expect(await isNetworkConnected()).toBe(true);
  onLine.mockReturnValue(false);
  window.dispatchEvent(new Event('offline'));
  expect(Store.get(STATEKEYS.IS_NONE_NETWORK)).toBe(true);
  expect(await isNetworkConnected()).toBe(false);
  stop();
});
