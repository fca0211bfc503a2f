import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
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
