import { expect, it, vi } from 'vitest';
import { Navigator } from '@/framework/navigation/Navigator';
import { measureOnScreen, type ScreenRect } from './measureOnScreen';

it('waits for a view that a phone still measures where its animation began', async () => {
  vi.useFakeTimers();
  const lefts = [385, 145, 145];
  const onMeasured = vi.fn<(rect: ScreenRect) => void>();
  measureOnScreen({ measureInWindow: (answer) => answer(lefts.shift() ?? 0, 60, 80, 20) }, onMeasured);
  await vi.advanceTimersByTimeAsync(1000);
  expect(onMeasured.mock.calls).toEqual([[{ left: 145, top: 60, width: 80, height: 20 }]]);
});

it('waits for the page to slide in', async () => {
  const target = {
    measureInWindow: (answer: (...place: [number, number, number, number]) => void) => answer(left, 0, 9, 9),
  };
  let left = 375;
  let arrive = (): void => undefined;
  vi.spyOn(Navigator, 'checkTransition').mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  const place = new Promise<ScreenRect>((resolve) => measureOnScreen(target, resolve));
  await new Promise((resolve) => setTimeout(resolve, 150));
  left = 0;
  arrive();
  expect((await place).left).toBe(0);
});
