import { renderHook } from '@testing-library/react';
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { clock } from '@/tests/clock';
import { serverNow } from './serverClock';
import { useSecondsLeft } from './useSecondsLeft';

clock.hurry();

it.each([
  ['runs out', 2, 1],
  ['ran out while its page was loading', -1, 1],
  ['ran out long ago', -3600, 0],
])('a countdown that %s is reported as over, once', async (_what, seconds, times) => {
  const onEnd = vi.fn();
  const end = serverNow(0) + seconds;
  const { result } = renderHook(() => useSecondsLeft(end, 0, onEnd));
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect([result.current, onEnd.mock.calls.length]).toEqual([0, times]);
});
