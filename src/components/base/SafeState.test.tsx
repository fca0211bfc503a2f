import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { SafeStateComp } from './SafeStateComp';
import { SafeStateScreen, type NavigationScreenProps } from './SafeStateScreen';

class Count extends SafeStateComp<object, { count: number }> {
  override state = { count: 0 };

  draws = 0;

  override render() {
    this.draws += 1;
    return this.state.count;
  }
}

const mount = () => {
  let count!: Count;
  const view = render(<Count ref={(instance) => void (count = instance ?? count)} />);
  return { ...view, count };
};

it('shows an update before its promise fulfils, callback first', async () => {
  const { container, count } = mount();
  const { setStateSafelySync } = count;
  const seen: unknown[] = [];
  let shown: Promise<true> | undefined;
  act(() => {
    shown = setStateSafelySync({ count: 3 }, () => seen.push(container.textContent));
  });
  seen.push(await shown);
  expect(seen).toEqual(['3', true]);
});

it('leaves a view alone that is gone or gets no update, and still fulfils', async () => {
  vi.useFakeTimers();
  const { count, unmount } = mount();
  const callback = vi.fn();
  expect(await count.setStateSafelySync(null, callback)).toBe(true);
  const late = count.setStateSafelySyncTimeout({ count: 1 }, 500);
  await vi.advanceTimersByTimeAsync(200);
  unmount();
  const setState = vi.spyOn(count, 'setState');
  count.setStateSafely({ count: 2 }, callback);
  await vi.advanceTimersByTimeAsync(300);
  expect(await late).toBe(true);
  vi.useRealTimers();
  expect(await count.setStateSafelySyncAfterInteraction({ count: 2 })).toBe(true);
  expect(setState).not.toHaveBeenCalled();
  expect(callback).not.toHaveBeenCalled();
  expect(count.draws).toBe(1);
});

it('draws again for an update without fields', () => {
  const { count } = mount();
  const callback = vi.fn();
  act(() => count.setStateSafely({}, callback));
  expect([count.draws, callback.mock.calls.length]).toEqual([2, 1]);
});

it('keeps the parameters a screen was opened with', () => {
  class Goods extends SafeStateScreen<NavigationScreenProps<{ gid: number }>> {
    override render() {
      return this.navigationParams.gid ?? JSON.stringify(this.navigationParams);
    }
  }
  const route = { key: 'a', name: 'Goods' };
  const { container, rerender } = render(<Goods route={{ ...route, params: { gid: 7 } }} />);
  rerender(<Goods route={{ ...route, params: { gid: 8 } }} />);
  expect(container.textContent).toBe('7');
  expect(render(<Goods />).container.textContent).toBe('{}');
});
