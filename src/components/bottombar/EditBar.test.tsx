import { act, fireEvent, render, screen } from '@testing-library/react';
import { Keyboard } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { BarPill } from './BarPill';
import { EditBar } from './EditBar';

afterEach(() => vi.restoreAllMocks());

it('makes room for the keyboard, also one that is open already', () => {
  const handlers: Record<string, () => void> = {};
  vi.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  vi.spyOn(Keyboard, 'addListener').mockImplementation((event, listener) => {
    handlers[event] = listener as () => void;
    return { remove: () => undefined } as ReturnType<typeof Keyboard.addListener>;
  });
  render(<EditBar isAllTicked onTickAll={() => undefined} />);
  expect(screen.queryByLabelText('全选')).toBeNull();
  act(() => handlers.keyboardDidHide?.());
  expect(screen.getByLabelText('全选')).toBeTruthy();
  act(() => handlers.keyboardDidShow?.());
  expect(screen.queryByLabelText('全选')).toBeNull();
});

it.each([
  [true, true, 'true'],
  [true, undefined, 'true'],
  [false, true, 'mixed'],
  [false, false, 'false'],
])('tells all from some and none: %s, %s', (isAllTicked, isAnyTicked, state) => {
  render(<EditBar isAllTicked={isAllTicked} isAnyTicked={isAnyTicked} onTickAll={() => undefined} />);
  expect(screen.getByRole('checkbox', { name: '全选' }).getAttribute('aria-checked')).toBe(state);
});

it('does nothing while there is nothing to do it to', () => {
  const remove = vi.fn();
  const pill = (count: number) => <BarPill name={`删除(${count})`} disabled={count === 0} onPress={remove} />;
  const { rerender } = render(pill(0));
  fireEvent.click(screen.getByRole('button', { name: '删除(0)' }));
  expect(remove).not.toHaveBeenCalled();
  rerender(pill(3));
  fireEvent.click(screen.getByRole('button', { name: '删除(3)' }));
  expect(remove).toHaveBeenCalledTimes(1);
});
