import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import type { View } from 'react-native';
import { expect, it, vi } from 'vitest';
import { useHeightLimit } from './useHeightLimit';

it('shows more of a description as people come near its end, and looks for that only while its page is on top', () => {
  vi.useFakeTimers();
  const listeners = new Map<string, () => void>();
  const navigation = {
    isFocused: () => false,
    addListener: (name: string, listener: () => void) => {
      listeners.set(name, listener);
      return () => undefined;
    },
  } as never;
  const measureInWindow = vi.fn((tell: (...place: number[]) => void) => tell(0, -9000, 375, 9500));
  const view = { current: { measureInWindow } as unknown as View };
  const { result } = renderHook(() => useHeightLimit(view), {
    wrapper: ({ children }) => <NavigationContext value={navigation}>{children}</NavigationContext>,
  });
  const pass = (): number => {
    act(() => void vi.advanceTimersByTime(1000));
    return result.current;
  };
  const first = pass();
  expect(measureInWindow).not.toHaveBeenCalled();
  act(() => listeners.get('focus')?.());
  expect(pass()).toBeGreaterThan(first);
  act(() => listeners.get('blur')?.());
  measureInWindow.mockClear();
  pass();
  expect(measureInWindow).not.toHaveBeenCalled();
});
