import { Keyboard, type KeyboardEvent, type View } from 'react-native';
import * as Theme from '@/components/theme/Theme';

/**
 * Reports how much of a view's bottom the keyboard covers, without the system's own inset, and the duration of its
 * animation in milliseconds. Some phones shrink the window instead: the keyboard then covers nothing.
 */
export const subscribeToKeyboard = (
  view: () => View | null,
  onCover: (height: number, duration: number) => void,
): (() => void) => {
  const [shown, hidden] = Theme.isIOS
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);
  const measure = ({ endCoordinates, duration }: KeyboardEvent): void =>
    view()?.measureInWindow((_x, y, _width, height) =>
      onCover(Math.max(0, y + height - Theme.IPHONE_X_LANDSCOPE - endCoordinates.screenY), duration),
    );
  const listeners = [
    Keyboard.addListener(shown, measure),
    Keyboard.addListener(hidden, ({ duration }) => onCover(0, duration)),
  ];
  return () => listeners.forEach((listener) => listener.remove());
};
