import { cleanup } from '@testing-library/react';
import { afterEach, beforeEach, vi } from 'vitest';
import { clock } from './clock';
import './standIns';

beforeEach(clock.start);

// Files share modules and the window: what a test began ends with it, also when it failed.
afterEach(async () => {
  cleanup();
  await clock.stop();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
