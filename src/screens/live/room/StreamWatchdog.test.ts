import { expect, it, vi } from 'vitest';
import { StreamWatchdog } from './StreamWatchdog';

it.each([
  ['moves', [1, 2, 3], false],
  ['reports the same moment', [1, 1, 1], true],
  ['falls silent', [1], true],
  ['needs a while for its first picture', [0, 0, 0], false],
])('says of a stream that %s', async (_name, times, isStalled) => {
  const onStall = vi.fn();
  const watch = new StreamWatchdog(onStall);
  watch.begin();
  for (const time of [...times, ...Array.from({ length: 3 - times.length }, () => undefined)]) {
    if (time !== undefined) watch.onProgress(time);
    await vi.advanceTimersByTimeAsync(3000);
  }
  expect(onStall).toHaveBeenCalledTimes(Number(isStalled));
  watch.stop();
});

it('lets a paused video stand still', async () => {
  const onStall = vi.fn();
  const watch = new StreamWatchdog(onStall);
  watch.begin();
  watch.onProgress(1);
  watch.stop();
  watch.onProgress(1.2);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(onStall).not.toHaveBeenCalled();
});
