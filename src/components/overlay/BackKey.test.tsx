import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Navigator } from '../../framework/navigation/Navigator';
import { BackKey } from './BackKey';

it('answers the back key only while its screen is in sight', () => {
  const heard: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    addListener: (event: string, listener: () => void) => {
      heard[event] = listener;
      return () => delete heard[event];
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
  act(() => heard.blur?.());
  expect(pressBack()).toBe(0);
  act(() => heard.focus?.());
  expect(pressBack()).toBe(1);
  view.unmount();
  expect(pressBack()).toBe(0);
});
