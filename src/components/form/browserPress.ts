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

/** What the browser's press area needs to behave like the phone's. */
export const browserPress = ({ role = 'button', disabled, keepsFocus, onPress }: PressAreaProps): object => ({
  // Otherwise a press shows only after 50 ms.
  delayPressIn: 0,
  // Given as a property, the role would make a <button>, and a card could then hold no other buttons.
  role: undefined,
  ...(role === 'none' && { tabIndex: -1 }),
  ref: setRole(role),
  onMouseDown: keepsFocus ? (event: MouseEvent) => event.preventDefault() : undefined,
  // It takes Space for buttons and Enter for all but links.
  onKeyDown: (event: KeyboardEvent) => {
    const isMissed = event.key === (role === 'link' ? 'Enter' : ' ') && role !== 'button';
    if (!isMissed || disabled || event.target !== event.currentTarget) return;
    event.preventDefault();
    onPress?.(event as unknown as GestureResponderEvent);
  },
});
