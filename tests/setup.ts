import { cleanup } from '@testing-library/react';
import { afterEach, beforeEach, vi } from 'vitest';
import './standIns';

/** Longer than what the app does a moment later: saving, ending a move, letting the next press through. */
const AFTERWARDS = 1000;

// The app's time passes by itself, but only while the test gets its turn: a busy machine hurries nobody.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  vi.setTimerTickMode('interval', 5);
});

// Files share modules and window: what a test began, ends with it, also after a failure.
afterEach(async () => {
  cleanup();
  if (vi.isFakeTimers()) await vi.advanceTimersByTimeAsync(AFTERWARDS);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
