import { afterEach, expect, it, vi } from 'vitest';
import { networkInfo } from '@/platform/network';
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

const follow = () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const subscribe = vi.spyOn(networkInfo, 'subscribe').mockReturnValue(() => undefined);
  new Store({ state: { globals: {} } });
  const onRegained = vi.fn();
  const stop = addConnectivityListener(onRegained);
  const change = (type: string): void => {
    subscribe.mock.lastCall?.[0]({ type, isConnected: type !== 'none' });
    vi.advanceTimersByTime(300);
  };
  return { onRegained, stop, change };
};
const fail = async (after = 0): Promise<void> => {
  const page = untilAnswered('page', {}, async () => {
    vi.advanceTimersByTime(after);
    throw new RequestError({ errorCode: 777 });
  });
  await page.catch(() => undefined);
  vi.advanceTimersByTime(1);
};

it.each<[string, number, string[]]>([
  ['comes back', 1, ['wifi', 'none', 'wifi']],
  ['comes back at a start without one', 1, ['none', 'wifi']],
  ['flickers', 1, ['none', 'wifi', 'none', 'wifi', 'none', 'cellular']],
  ['comes and goes', 1, Array.from({ length: 50 }, (_, index) => (index % 10 < 5 ? 'none' : 'wifi'))],
  ['goes again at once', 0, ['none', 'wifi', 'none']],
  ['is another one', 1, ['wifi', 'cellular']],
  ['is another one after a moment without a name', 1, ['wifi', 'unknown', 'cellular', 'cellular']],
  ['is another one for a moment', 0, ['wifi', 'cellular', 'wifi']],
  ['stays the same', 0, ['wifi', 'wifi']],
  ['gets a VPN', 0, ['wifi', 'vpn', 'wifi', 'vpn']],
])('a network that %s loads pages %i times after a failure, and never without one', async (_what, times, types) => {
  const countLoads = (): number => {
    const { onRegained, stop, change } = follow();
    types.forEach(change);
    vi.advanceTimersByTime(5000);
    stop();
    return onRegained.mock.calls.length;
  };
  await untilAnswered('page', {}, async () => undefined);
  expect(countLoads()).toBe(0);
  await fail();
  expect(countLoads()).toBe(times);
  await untilAnswered('page', {}, async () => undefined);
});

it('loads also what was sent before the network had lasted, and has failed since', async () => {
  const { onRegained, stop, change } = follow();
  ['none', 'wifi'].forEach(change);
  await fail(10_000);
  onRegained.mockClear();
  ['none', 'wifi'].forEach(change);
  vi.advanceTimersByTime(5000);
  expect(onRegained).toHaveBeenCalledOnce();
  stop();
  await untilAnswered('page', {}, async () => undefined);
});
