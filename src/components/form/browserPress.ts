import type { KeyboardEvent, MouseEvent } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { PressAreaProps } from './PressArea';

const roleSetters = new Map<string, (area: HTMLElement | null) => void>();

const setRole = (role: string) => {
  const cached = roleSetters.get(role);
  const setter = cached ?? ((area: HTMLElement | null) => area?.setAttribute('role', role));
  if (!cached) roleSetters.set(role, setter);
  return setter;
};

/** Additional props that make the browser's press area behave like the phone's. */
export const browserPress = ({ role = 'button', disabled, keepsFocus, onPress }: PressAreaProps): object => ({
  // Otherwise the pressed state appears only after 50 ms.
  delayPressIn: 0,
  // As a prop, the role would create a <button>, which must not contain other buttons.
  role: undefined,
  ...(role === 'none' && { tabIndex: -1 }),
  ref: setRole(role),
  onMouseDown: keepsFocus ? (event: MouseEvent) => event.preventDefault() : undefined,
  // React Native for the browser handles Space only for buttons, and Enter for everything but links.
  onKeyDown: (event: KeyboardEvent) => {
    const isMissed = event.key === (role === 'link' ? 'Enter' : ' ') && role !== 'button';
    if (!isMissed || disabled || event.target !== event.currentTarget) return;
    event.preventDefault();
    onPress?.(event as unknown as GestureResponderEvent);
  },
});
