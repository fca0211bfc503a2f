import { cleanup } from '@testing-library/react';
import { attachListeners, terminateResponder } from 'react-native-web/dist/modules/useResponderEvents/ResponderSystem';
import { afterAll, afterEach, beforeAll, beforeEach, vi } from 'vitest';
import { setClockOffset } from '@/framework/date/serverTime';
import { foreground } from '@/framework/events/foreground';
import { clock } from './clock';
import { endOpenActs } from './endOpenActs';
import './browserMocks';

// Packages of the old kind bring a second copy of the toolkit. Only the first to listen hears touches: the app's own.
attachListeners();

// Each file begins with a phone that keeps nothing yet.
beforeAll(() => localStorage.clear());
beforeEach(clock.start);

/** Tests keep the app's log silent: what it said last may tell why one has failed. */
const addLog = (error?: { message: string }): void => {
  const { log } = console;
  if (!error || !vi.isMockFunction(log)) return;
  const said = log.mock.calls.slice(-3).map((words) => `  ${words.map(String).join(' ').slice(0, 300)}`);
  if (said.length > 0) error.message = [error.message, 'The app logged:', ...said].join('\n');
};

// Files share modules and the window: what a test began ends with it, also when it failed.
afterEach(async ({ task }) => {
  const hasFailed = task.result?.state === 'fail';
  if (hasFailed) addLog(task.result?.errors?.[0]);
  cleanup();
  // After a touch the next mouse would count as its echo.
  terminateResponder();
  await clock.stop(hasFailed);
  if (hasFailed) await endOpenActs();
  setClockOffset(0);
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

// What the app lacks it asks for again whenever people come back: not when those of the next file do.
const { on } = foreground;
const stops: (() => void)[] = [];
beforeAll(() => {
  foreground.on = (...given) => {
    const stop = on(...given);
    stops.push(stop);
    return stop;
  };
});
afterAll(() => {
  foreground.on = on;
  for (const stop of stops) stop();
});

// Code that a screen began to load ahead would arrive after the last file has gone.
afterAll(() => vi.dynamicImportSettled());
