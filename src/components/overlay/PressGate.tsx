import { createContext, useCallback, useContext, useEffect, useRef, type ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { acceptTap, latestTap, recordGone } from './secondTap';

type AcceptsPress = (press: GestureResponderEvent) => boolean;

const Gate = createContext<AcceptsPress>(acceptTap);

/** The row in which a button stands. Where one has gone, lists draw another in the same views. */
export const RowKey = createContext<string | undefined>(undefined);

/** Returns a function that says whether a press is accepted. Call it once for each press. */
export const usePressGate = (): AcceptsPress => {
  const isOpen = useContext(Gate);
  const tap = useRef<object>(undefined);
  const row = useContext(RowKey);
  useEffect(() => () => recordGone(tap.current), [row]);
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
