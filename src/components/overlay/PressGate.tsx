import { createContext, useCallback, useContext, useEffect, useRef, type ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { acceptTap, latestTap, recordGone } from './secondTap';

type AcceptsPress = (press: GestureResponderEvent) => boolean;

const Gate = createContext<AcceptsPress>(acceptTap);

/** Returns a function that says whether a press is accepted. Call it once for each press. */
export const usePressGate = (): AcceptsPress => {
  const isOpen = useContext(Gate);
  const tap = useRef<object>(undefined);
  useEffect(() => () => recordGone(tap.current), []);
  return (press) => {
    const isAccepted = isOpen(press);
    if (isAccepted) tap.current = latestTap();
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
