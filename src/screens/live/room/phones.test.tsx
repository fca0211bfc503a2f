import { act, render, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { leaveApp, playAsPhones, phone, players, returnToApp } from '@/tests/phoneVideo';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { TopView } from '@/components/overlay/TopView';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import LiveRoomPlayer from './LiveRoomPlayer';

const REPLAY = 4206;

startSandbox();
mockLayoutSize();
playAsPhones();
beforeEach(() => void (Root.livePlayer = LiveRoomPlayer));
afterEach(() => void (Root.livePlayer = null));

const openRecording = async (system: typeof phone.system): Promise<void> => {
  phone.system = system;
  render(<Root>{null}</Root>);
  act(() => TopView.setLiveRoom({ id: REPLAY }));
  await waitFor(() => expect(players[0]?.playing).toBe(true));
};

it.each(['android', 'ios'] as const)('%s: a recording goes on where the network was lost', async (system) => {
  await openRecording(system);
  await act(() => vi.advanceTimersByTimeAsync(300_000));
  act(() => Store.update(STATEKEYS.IS_NONE_NETWORK, true));
  expect(players).toEqual([]);
  act(() => Store.update(STATEKEYS.IS_NONE_NETWORK, false));
  await waitFor(() => expect(players[0]?.playing).toBe(true));
  await act(() => vi.advanceTimersByTimeAsync(2000));
  expect(players[0]?.currentTime).toBeGreaterThan(300);
});

const leave = (): void =>
  act(() => {
    leaveApp();
    Store.update(STATEKEYS.APP_STATE, 'background');
  });
const setOffline = (isOffline: boolean): void => act(() => Store.update(STATEKEYS.IS_NONE_NETWORK, isOffline));

it.each(['android', 'ios'] as const)('%s: a recording plays on while people use another app', async (system) => {
  await openRecording(system);
  leave();
  await act(() => vi.advanceTimersByTimeAsync(300_000));
  expect(players[0]?.playing).toBe(true);
});

it.each(['android', 'ios'] as const)(
  '%s: a recording outlasts a change of network in the background',
  async (system) => {
    await openRecording(system);
    const [player] = players;
    leave();
    setOffline(true);
    await act(() => vi.advanceTimersByTimeAsync(3000));
    setOffline(false);
    expect([players[0] === player, player?.playing]).toEqual([true, true]);
  },
);

it('a recording that has failed in the background begins again only when people are back', async () => {
  await openRecording('android');
  leave();
  setOffline(true);
  await act(async () => players[0]?.loseNetwork());
  await waitFor(() => expect(players).toEqual([]));
  setOffline(false);
  await act(() => vi.advanceTimersByTimeAsync(3000));
  expect(players).toEqual([]);
  act(() => {
    returnToApp();
    Store.update(STATEKEYS.APP_STATE, 'active');
  });
  await waitFor(() => expect(players[0]?.playing).toBe(true));
});
