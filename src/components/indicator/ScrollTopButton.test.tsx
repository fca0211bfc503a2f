import { act, fireEvent, render } from '@testing-library/react';
import { createRef } from 'react';
import { expect, it, vi } from 'vitest';
import { SCREEN_HEIGHT } from '../theme/Theme';
import { ScrollTopButton, type ScrollTopButtonProps } from './ScrollTopButton';

const show = (props: ScrollTopButtonProps) => {
  const button = createRef<ScrollTopButton>();
  const view = render(<ScrollTopButton ref={button} {...props} />);
  const scroll = (offset: number): string => {
    act(() => button.current!.onScroll(offset));
    if (view.queryByRole('button')) return 'arrow';
    return view.container.textContent ? view.container.textContent : 'nothing';
  };
  return { ...view, scroll };
};

it('shows beyond the threshold; at the threshold everything stays as it is', () => {
  const { scroll } = show({ threshold: 300 });
  expect([300, 301, 300, 299, 300].map(scroll)).toEqual(['nothing', 'arrow', 'arrow', 'nothing', 'nothing']);
});

it('takes a threshold of 0 for one screen', () => {
  const { scroll } = show({ threshold: 0 });
  expect([SCREEN_HEIGHT, SCREEN_HEIGHT + 1].map(scroll)).toEqual(['nothing', 'arrow']);
});

it('shows the position until half a second after the last movement', () => {
  vi.useFakeTimers();
  let current = 3;
  const { scroll, getByRole } = show({ threshold: 1, onGetPosition: () => ({ current, total: 40 }) });
  expect(scroll(10)).toBe('340');
  act(() => void vi.advanceTimersByTime(400));
  current = 4;
  expect(scroll(20)).toBe('440');
  act(() => void vi.advanceTimersByTime(500));
  expect(getByRole('button')).toBeTruthy();
});

it.each([
  ['a scroll view', (scrollTo: () => void) => ({ scrollTo })],
  ['a reference to a list', (scrollToOffset: () => void) => ({ current: { scrollToOffset } })],
])('takes %s to its top and hides', (_name, listOf) => {
  const toTop = vi.fn();
  const { scroll, getByRole, queryByRole } = show({ threshold: 1, listInstance: listOf(toTop) });
  scroll(10);
  fireEvent.click(getByRole('button', { name: '回到顶部' }));
  expect(toTop).toHaveBeenCalledWith(expect.objectContaining({ animated: true }));
  expect(queryByRole('button')).toBeNull();
});
