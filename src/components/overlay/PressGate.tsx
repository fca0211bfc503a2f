import { createContext, useCallback, useContext, type ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { acceptTap } from './secondTap';

type AcceptsPress = (press: GestureResponderEvent) => boolean;

const Gate = createContext<AcceptsPress>(acceptTap);

/** Whether a press counts where the caller is drawn. It is asked once, at the press itself. */
export const usePressGate = (): AcceptsPress => useContext(Gate);

/** What has begun to close takes no press any more, though it can still be seen. */
export const PressGate = ({ isOpen, children }: { isOpen: () => boolean; children?: ReactNode }) => {
  const isAroundOpen = useContext(Gate);
  const isAllOpen = useCallback(
    (press: GestureResponderEvent) => isOpen() && isAroundOpen(press),
    [isAroundOpen, isOpen],
  );
  return <Gate value={isAllOpen}>{children}</Gate>;
};
