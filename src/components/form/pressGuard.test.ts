/*
 * Drives the press guard with mock handlers to pin down when a further press runs and when it is
 * dropped.
 */
import { expect, it, vi } from 'vitest';
import { createPressGuard } from './pressGuard';

it('ignores presses until the promise settles, else for half a second', async () => {
  vi.useFakeTimers();
  const guard = createPressGuard();
  let fail = (): void => undefined;
  const pay = vi.fn(() => new Promise<void>((_resolve, reject) => (fail = reject)).catch(() => undefined));
  guard(pay);
  await vi.advanceTimersByTimeAsync(5000);
  // Five seconds is ten times the usual 500 ms cooldown, so only the pending promise can be
  // blocking this press.
  guard(pay);
  expect(pay).toHaveBeenCalledTimes(1);
  fail();
  // Lets the promise callbacks run that release the guard; otherwise the next press would be
  // dropped.
  await vi.advanceTimersByTimeAsync(0);

  const open = vi.fn();
  guard(open);
  guard(open);
  expect(open).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(500);
  guard(open);
  expect(open).toHaveBeenCalledTimes(2);
});

it('is free again after a handler that threw', () => {
  const guard = createPressGuard();
  const broken = vi.fn(() => {
    throw new Error('x');
  });
  expect(() => guard(broken)).toThrow('x');
  expect(() => guard(broken)).toThrow('x');
});
