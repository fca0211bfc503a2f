import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { PageVisible } from '../tabs/PageVisible';
import { Swiper } from './Swiper';

const pages = ['女装', '男装', '童装'].map((name) => <Text key={name}>{name}</Text>);

const isInert = (element: HTMLElement): boolean => Boolean(element.closest<HTMLElement>('[aria-hidden=true]')?.inert);
const reachable = () => screen.getAllByText(/装/).flatMap((page) => (isInert(page) ? [] : [page.textContent]));

beforeEach(() => void vi.useFakeTimers());

it('keeps the page in sight within reach, also while its copy stands in for it', () => {
  const { container } = render(<Swiper pages={pages} width={100} isLooping />);
  const scroller = container.firstElementChild as HTMLElement;
  const scrollTo = (x: number) => {
    scroller.scrollLeft = x;
    fireEvent.scroll(scroller);
    act(() => void vi.advanceTimersByTime(20));
  };
  scrollTo(100);
  expect(reachable()).toEqual(['女装']);
  scrollTo(160);
  expect(reachable()).toEqual(['男装']);
  // On from the last page: the copy of the first one, and once it rests the page itself.
  scrollTo(400);
  expect(reachable()).toEqual(['女装', '女装']);
  act(() => void vi.advanceTimersByTime(200));
  expect(scroller.scrollLeft).toBe(100);
  scrollTo(100);
  expect(reachable()).toEqual(['女装']);
});

it.each([
  [3, 2, 1, '女装'],
  [3, 0, 1, '女装'],
  [3, 2, 2, '男装'],
  [1, 0, 3, '女装'],
])('when %i pages, of which number %i is in sight, become %i, people see %s', (before, page, after, shown) => {
  const draw = (count: number) => <Swiper pages={pages.slice(0, count)} width={100} isLooping />;
  const { container, rerender } = render(draw(before));
  const scroller = container.firstElementChild as HTMLElement;
  // As Android's, which stays where it was.
  let x = 0;
  const scrollTo = (left: number): void => {
    x = left;
    act(() => void fireEvent.scroll(scroller));
    act(() => void vi.advanceTimersByTime(20));
  };
  Object.defineProperty(scroller, 'scrollLeft', { get: () => x, set: scrollTo });
  scrollTo(before > 1 ? (page + 1) * 100 : 0);
  rerender(draw(after));
  const row = scroller.firstElementChild as unknown as { __reactLayoutHandler: (event: object) => void };
  act(() => row.__reactLayoutHandler({ nativeEvent: { layout: { width: after * 100, height: 50 } } }));
  act(() => void vi.advanceTimersByTime(300));
  expect(reachable()).toEqual([shown]);
});

it('turns by itself only where people see it, and goes on when they are back', () => {
  const heard: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    addListener: (name: string, listener: () => void) => {
      heard[name] = listener;
      return () => undefined;
    },
  };
  const draw = (isOnVisibleTab: boolean) => (
    <NavigationContext value={navigation as never}>
      <PageVisible value={isOnVisibleTab}>
        <Swiper pages={pages} width={100} isLooping autoPlay={3000} />
      </PageVisible>
    </NavigationContext>
  );
  const { container, rerender } = render(draw(true));
  const scroller = container.firstElementChild as HTMLElement;
  let top = 0;
  scroller.getBoundingClientRect = () => new DOMRect(0, top, 100, 50);
  const turn = vi.spyOn(scroller, 'scroll');
  const turnsIn = (time: number): number => {
    turn.mockClear();
    act(() => void vi.advanceTimersByTime(time));
    return turn.mock.calls.length;
  };
  expect(turnsIn(3100)).toBe(1);
  act(() => heard.blur?.());
  expect(turnsIn(9000)).toBe(0);
  act(() => heard.focus?.());
  expect(turnsIn(3100)).toBe(1);
  top = -60;
  expect(turnsIn(9000)).toBe(0);
  top = 0;
  expect(turnsIn(3100)).toBe(1);
  rerender(draw(false));
  expect(turnsIn(9000)).toBe(0);
  rerender(draw(true));
  expect(turnsIn(3100)).toBe(1);
});
