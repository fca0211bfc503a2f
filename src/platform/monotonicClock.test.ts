import { beforeEach, expect, it, vi } from 'vitest';
import { isFresh, monotonicNow } from './monotonicClock';

const HOUR = 3_600_000;
const FRESH = 5000;

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date', 'performance'] }));

it.each([
  ['a moment', { awake: 4000 }, true],
  ['longer than it holds', { awake: 6000 }, false],
  ['a night in which Android sleeps', { awake: 1000, set: 8 * HOUR }, false],
  ['the clock being set back by a day', { awake: 6000, set: -24 * HOUR }, false],
  ['the clock being set back, a moment later', { awake: 4000, set: -24 * HOUR }, true],
])('knows after %s whether something is fresh', (_case, { awake, set = 0 }: { awake: number; set?: number }, fresh) => {
  const readAt = monotonicNow();
  vi.setSystemTime(Date.now() + set);
  vi.advanceTimersByTime(awake);
  expect(isFresh(readAt, FRESH)).toBe(fresh);
});

it('takes nothing for fresh that was never read', () => {
  expect(isFresh(undefined, FRESH)).toBe(false);
  expect(isFresh(0, FRESH)).toBe(false);
});
