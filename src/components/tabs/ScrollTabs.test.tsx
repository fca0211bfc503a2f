import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text, type Animated } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { SCREEN_WIDTH } from '../theme/Theme';
import { ScrollTabs, type ScrollTabsProps } from './ScrollTabs';

const names = ['全部', '待付款', '待发货', '待收货'];

let tabs!: ScrollTabs;
let pageX!: Animated.Value;
const getters = { getRef: (ref: ScrollTabs) => (tabs = ref), getPageX: (value: Animated.Value) => (pageX = value) };

/** A screen that keeps the index, as most do. */
const Orders = ({ onTabChanged, ...props }: ScrollTabsProps) => {
  const [tabIndex, setTabIndex] = useState(props.tabIndex ?? 0);
  const change = (index: number) => {
    setTabIndex(index);
    return onTabChanged?.(index);
  };
  return (
    <ScrollTabs {...getters} {...props} tabIndex={tabIndex} onTabChanged={change}>
      {names.map((name) => (
        <Text key={name}>{name}</Text>
      ))}
    </ScrollTabs>
  );
};

const mount = (props: ScrollTabsProps = {}) => {
  const { container } = render(<Orders {...props} />);
  return container.firstElementChild as HTMLElement;
};
const mounted = () => names.filter((name) => screen.queryByText(name));
const pageOf = (value: Animated.Value) => Number(JSON.stringify(value));
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
/** A change has several steps that each wait for the last one to be drawn. */
const finishSwipe = async () => {
  for (let step = 0; step < 6; step += 1) await pass(0);
};
const change = async (index: number) => {
  act(() => void tabs.changeTab(index));
  await finishSwipe();
};
const swipe = async (scroller: HTMLElement, ...positions: number[]) => {
  for (const position of positions) {
    scroller.scrollLeft = position * SCREEN_WIDTH;
    fireEvent.scroll(scroller);
    await pass(20);
  }
};

beforeEach(() => void vi.useFakeTimers());

it('mounts a page when its edge becomes visible, keeps it, and reports the change once the swipe has ended', async () => {
  const [before, changed] = [vi.fn(), vi.fn()];
  const scroller = mount({ onTabBeforeChange: before, onTabChanged: changed });
  const scroll = vi.spyOn(scroller, 'scroll');
  expect(mounted()).toEqual(['全部']);
  await swipe(scroller, 0.1, 0.6);
  expect([mounted(), pageOf(pageX), changed.mock.calls.length]).toEqual([['全部', '待付款'], 1, 0]);
  await swipe(scroller, 1);
  await pass(200);
  await finishSwipe();
  expect([before.mock.calls, changed.mock.calls]).toEqual([[[1]], [[1]]]);
  expect(scroll).not.toHaveBeenCalled();
  await swipe(scroller, 0);
  await pass(200);
  await finishSwipe();
  expect(mounted()).toEqual(['全部', '待付款']);
});

it('lets nobody wait for a page that is in sight already', async () => {
  const reachable = () => names.filter((name) => screen.queryByText(name)?.closest('[aria-hidden=true]') === null);
  const scroller = mount({ onTabChanged: () => new Promise(() => undefined) });
  await swipe(scroller, 0.6);
  expect(reachable()).toContain('待付款');
  await swipe(scroller, 1);
  await pass(1000);
  expect(reachable()).toContain('待付款');
});

it('jumps to a page without mounting those on the way', async () => {
  const scroller = mount();
  await change(3);
  expect(scroller.scrollLeft).toBe(3 * SCREEN_WIDTH);
  await swipe(scroller, 1.2, 2.4, 3);
  expect(mounted()).toEqual(['全部', '待收货']);
});

it.each([0, -1, 4])('drops a change to page %i', async (index) => {
  const changed = vi.fn();
  mount({ onTabChanged: changed });
  await change(index);
  expect(changed).not.toHaveBeenCalled();
});

it('runs one change at a time, and others again after one failed', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => undefined);
  let fail = (): void => undefined;
  const changed = vi.fn(() => new Promise((_resolve, reject) => (fail = () => reject(new Error('offline')))));
  render(
    <ScrollTabs {...getters} onTabChanged={changed}>
      {names.map((name) => (
        <Text key={name}>{name}</Text>
      ))}
    </ScrollTabs>,
  );
  act(() => {
    void tabs.changeTab(1);
    void tabs.changeTab(2);
  });
  await finishSwipe();
  expect(changed.mock.calls).toEqual([[1]]);
  fail();
  await finishSwipe();
  await change(2);
  expect(changed.mock.calls).toEqual([[1], [2]]);
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

it.each([0, 2])('follows a swipe to page %i that came to rest while another change ran', async (page) => {
  let arrive = (): void => undefined;
  const changed = vi.fn(() => new Promise<void>((resolve) => (arrive = resolve)));
  const scroller = mount({ onTabChanged: changed });
  await swipe(scroller, 1);
  await pass(200);
  await swipe(scroller, page);
  await pass(200);
  expect(changed.mock.calls).toEqual([[1]]);
  arrive();
  await finishSwipe();
  expect(changed.mock.calls).toEqual([[1], [page]]);
});

it('ends on the page that the screen named while another change ran', async () => {
  let arrive = (): void => undefined;
  const pages = (tabIndex: number) => (
    <ScrollTabs
      {...getters}
      animatable={false}
      tabIndex={tabIndex}
      onTabChanged={() => new Promise<void>((resolve) => (arrive = resolve))}
    >
      {names.map((name) => (
        <Text key={name}>{name}</Text>
      ))}
    </ScrollTabs>
  );
  const { container, rerender } = render(pages(0));
  rerender(pages(1));
  await finishSwipe();
  rerender(pages(2));
  arrive();
  await finishSwipe();
  expect(container.firstElementChild?.scrollLeft).toBe(2 * SCREEN_WIDTH);
});

it('ignores the finger but not the screen where swiping is off', async () => {
  const changed = vi.fn();
  const scroller = mount({ swipeable: false, onTabChanged: changed });
  await swipe(scroller, 1);
  await pass(200);
  await finishSwipe();
  expect(changed).not.toHaveBeenCalled();
  await change(2);
  expect(changed).toHaveBeenCalledWith(2);
});
