import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef, useState, type RefObject } from 'react';
import { ScrollView } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { createPullMeasures } from './pullMeasures';
import { ScrollRefreshEnhance } from './ScrollRefreshEnhance';

const scrolledTo = (y: number) => ({ nativeEvent: { contentOffset: { x: 0, y } } });

const OrderList = ({ onRefresh, list }: { onRefresh: () => void; list: RefObject<ScrollRefreshEnhance | null> }) => {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    onRefresh();
    setTimeout(() => setRefreshing(false), 1000);
  };
  return (
    <ScrollRefreshEnhance ref={list} refreshing={refreshing} onRefresh={refresh}>
      <ScrollView testID="list" />
    </ScrollRefreshEnhance>
  );
};

const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
const diameter = () => Number.parseFloat(screen.getByLabelText('刷新中').style.width || '0');

const pull = (x: number, ...ways: number[]) => {
  fireEvent.pointerDown(screen.getByTestId('list'), { isPrimary: true, clientX: 0, clientY: 0 });
  ways.forEach((y) => fireEvent.pointerMove(window, { clientX: x, clientY: y }));
};
const letGo = () => fireEvent.pointerUp(window);

const mount = () => {
  const [onRefresh, list] = [vi.fn(), createRef<ScrollRefreshEnhance>()];
  render(<OrderList onRefresh={onRefresh} list={list} />);
  return { onRefresh, list };
};

beforeEach(() => void vi.useFakeTimers());

it('grows with the pull, refreshes once past the threshold, and goes when the refresh is over', async () => {
  const { onRefresh } = mount();
  pull(0, 20, 80);
  expect(diameter()).toBe(25);
  pull(0, 20, 80, 200);
  letGo();
  await pass(100);
  expect([onRefresh.mock.calls.length, diameter()]).toEqual([1, 50]);
  // While it refreshes, nothing can be pulled.
  pull(0, 200);
  letGo();
  await pass(1300);
  expect([onRefresh.mock.calls.length, diameter()]).toEqual([1, 0]);
  pull(0, 200);
  letGo();
  await pass(100);
  expect(onRefresh).toHaveBeenCalledTimes(2);
});

it.each([
  ['too short', 0, [40, 159], 0],
  ['exactly at the threshold', 0, [40, 160], 1],
  ['sideways', 50, [4, 40, 300], 0],
  ['upwards first', 0, [-20, 300], 0],
])('a pull that is %s refreshes or not', async (_case, x, ways, refreshes) => {
  const { onRefresh } = mount();
  pull(x, ...ways);
  letGo();
  await pass(300);
  expect(onRefresh).toHaveBeenCalledTimes(refreshes);
});

it('starts no pull while the list is away from its top', async () => {
  const { onRefresh, list } = mount();
  act(() => list.current?.checkOffsetY(scrolledTo(300)));
  pull(0, 200);
  letGo();
  act(() => list.current?.checkOffsetY(scrolledTo(0)));
  await pass(300);
  expect(onRefresh).not.toHaveBeenCalled();
  pull(0, 200);
  letGo();
  await pass(300);
  expect(onRefresh).toHaveBeenCalledTimes(1);
});

it('goes where the caller shows the wait in its own way, and comes back for a refresh that begins late', async () => {
  const onRefresh = vi.fn();
  const list = (refreshing: boolean) => (
    <ScrollRefreshEnhance refreshing={refreshing} onRefresh={onRefresh}>
      <ScrollView testID="list" />
    </ScrollRefreshEnhance>
  );
  const { rerender } = render(list(false));
  pull(0, 20, 80, 200);
  letGo();
  await pass(400);
  expect([onRefresh.mock.calls.length, diameter()]).toEqual([1, 0]);

  pull(0, 20, 80, 200);
  letGo();
  await pass(100);
  rerender(list(true));
  await pass(500);
  expect(diameter()).toBe(50);
  rerender(list(false));
  await pass(300);
  expect(diameter()).toBe(0);
});

it('shows a refresh that the screen started by itself', async () => {
  const list = (refreshing: boolean) => (
    <ScrollRefreshEnhance refreshing={refreshing}>
      <ScrollView />
    </ScrollRefreshEnhance>
  );
  const { rerender } = render(list(false));
  rerender(list(true));
  await pass(200);
  expect(diameter()).toBe(50);
  rerender(list(false));
  await pass(300);
  expect(diameter()).toBe(0);
});

it('slows down past the threshold, stops at the longest drag, and loses nothing to slow fingers', () => {
  const { moveIndicator: follow } = createPullMeasures(32, 160);
  const rest = { top: 32, diameter: 0, progress: 0 };
  expect(follow(rest, 0, 160)).toEqual({ top: 32 + 160 / 3, diameter: 50, progress: 0.24 });
  expect(follow({ ...rest, top: 90 }, 200, 290)?.top).toBe(100);
  expect(follow(rest, 400, 401)).toBeUndefined();

  let indicator = rest;
  for (let drag = 0.4; drag < 100.2; drag += 0.4) indicator = follow(indicator, drag - 0.4, drag) ?? indicator;
  expect(indicator.top).toBeCloseTo(32 + 100 / 3);
});
