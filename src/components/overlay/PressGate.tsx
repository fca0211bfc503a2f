import { createContext, useCallback, useContext, useEffect, useRef, type ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { acceptTap, recordViewChange } from './secondTap';

type AcceptsPress = (press: GestureResponderEvent) => boolean;

const Gate = createContext<AcceptsPress>(acceptTap);

/** Returns a function that says whether a press is accepted. Call it once for each press. */
export const usePressGate = (): AcceptsPress => {
  const isOpen = useContext(Gate);
  const isPressed = useRef(false);
  // Where a pressed row or picture has gone, the next one stands under the finger.
  useEffect(
    () => () => {
      if (isPressed.current) recordViewChange();
    },
    [],
  );
  return (press) => {
    const isAccepted = isOpen(press);
    isPressed.current ||= isAccepted;
    return isAccepted;
  };
};

/** Ignores presses on its children while they are closing but still visible. */
export const PressGate = ({ isOpen, children }: { isOpen: () => boolean; children?: ReactNode }) => {
  const isAroundOpen = useContext(Gate);
  const isAllOpen = useCallback(
    (press: GestureResponderEvent) => isOpen() && isAroundOpen(press),
    [isAroundOpen, isOpen],
  );
  return <Gate value={isAllOpen}>{children}</Gate>;
};
