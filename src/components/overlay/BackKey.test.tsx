/*
 * Mounts `BackKey` under a fake navigation object and follows its hold on the back key through
 * blur, a competing dialog, focus and unmount, counting after each step how often one press
 * reaches `close`.
 */
import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Navigator } from '@/framework/navigation/Navigator';
import { BackKey } from './BackKey';
import { captureBackKey } from './captureBackKey';

it('answers the back key only while its screen is in sight', () => {
  const handlers: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    addListener: (event: string, listener: () => void) => {
      handlers[event] = listener;
      return () => delete handlers[event];
    },
  } as unknown as NavigationProp<ParamListBase>;
  const close = vi.fn();
  const view = render(
    <NavigationContext value={navigation}>
      <BackKey onPress={close} />
    </NavigationContext>,
  );
  const pressBack = (): number => {
    close.mockClear();
    Navigator.onHardwareBackPress();
    return close.mock.calls.length;
  };
  expect(pressBack()).toBe(1);
  act(() => handlers.blur?.());
  expect(pressBack()).toBe(0);
  // The dialog captures the key before the screen regains focus, so the 0 that follows shows that
  // a later re-capture doesn't take presses from it; once it closes, `BackKey` answers again.
  const closeDialog = captureBackKey('dialog', vi.fn());
  act(() => handlers.focus?.());
  expect(pressBack()).toBe(0);
  closeDialog();
  expect(pressBack()).toBe(1);
  view.unmount();
  expect(pressBack()).toBe(0);
});
