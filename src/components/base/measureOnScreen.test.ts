import { expect, it, vi } from 'vitest';
import { measureOnScreen, type Place } from './measureOnScreen';

it('waits for a view that a phone still measures where its animation began', async () => {
  vi.useFakeTimers();
  const lefts = [385, 145, 145];
  const give = vi.fn<(place: Place) => void>();
  measureOnScreen({ measureInWindow: (answer) => answer(lefts.shift() ?? 0, 60, 80, 20) }, give);
  await vi.advanceTimersByTimeAsync(1000);
  expect(give.mock.calls).toEqual([[{ left: 145, top: 60, width: 80, height: 20 }]]);
});
