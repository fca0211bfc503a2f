import { act, fireEvent, render, screen } from '@testing-library/react';
import { Animated } from 'react-native';
import { expect, it, vi } from 'vitest';
import { ScrollTabsNav } from './ScrollTabsNav';
import { barOffsets, centredScroll } from './tabLayouts';

const tabList = [
  { key: 'all', label: '全部', count: 0 },
  { key: 1, label: '待付款', count: 3 },
  { key: 2, label: '待发货', count: 1000 },
];
const active = () => screen.getAllByRole('tab').map((tab) => tab.getAttribute('aria-selected') === 'true');

it('marks the tab of the page that has been reached, and no tab on a press', () => {
  const pageX = new Animated.Value(0);
  const [press, navigate, activate] = [vi.fn(), vi.fn(), vi.fn()];
  render(
    <ScrollTabsNav tabList={tabList} pageX={pageX} onPress={press} onNavigating={navigate} onActivate={activate} />,
  );
  fireEvent.click(screen.getByText('待付款(3)'));
  expect([press.mock.calls, active()]).toEqual([[[1]], [true, false, false]]);
  act(() => pageX.setValue(0.6));
  expect(active()).toEqual([true, false, false]);
  act(() => pageX.setValue(1));
  expect(active()).toEqual([false, true, false]);
  expect([navigate.mock.calls, activate.mock.calls]).toEqual([[[0.6], [1]], [[1]]]);
});

it('resets with another set of tabs and follows only its latest page position', () => {
  const [old, current] = [new Animated.Value(0), new Animated.Value(0)];
  const { rerender } = render(<ScrollTabsNav stateKey="42" tabList={tabList} pageX={old} />);
  act(() => old.setValue(2));
  rerender(<ScrollTabsNav stateKey="43" tabList={[...tabList]} pageX={current} defaultItemsActive={[false, true]} />);
  act(() => old.setValue(0));
  expect(active()).toEqual([false, true, false]);
});

it('shows counts in brackets or as badges, and none for 0', () => {
  const { container, rerender } = render(<ScrollTabsNav tabList={tabList} />);
  expect(container.textContent).toBe('全部待付款(3)待发货(1000)');
  rerender(<ScrollTabsNav tabList={[...tabList]} isDotCountShape />);
  expect(container.textContent).toBe('全部待付款3待发货999+');
});

it('places the underline under the middle of each tab', () => {
  const places = [
    { x: 2, width: 60 },
    { x: 62, width: 80 },
  ];
  expect(barOffsets(places, 20)).toEqual([22, 92]);
});

it.each([
  ['the first tab', 10, 0, 0],
  ['a tab in the middle', 10, 5, 362.5],
  ['the last tab', 10, 9, 671],
  ['any tab of a short row', 3, 2, 0],
])('scrolls %s to the middle as far as the row allows', (_case, count, index, x) => {
  const places = Array.from({ length: count }, (_tab, place) => ({ x: place * 100, width: 100 }));
  expect(centredScroll(places, index, 375)).toBe(x);
});
