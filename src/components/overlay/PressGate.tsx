import { createContext, useCallback, useContext, type ReactNode } from 'react';

const Gate = createContext((): boolean => true);

/** Whether presses count where the caller is drawn. It is asked at the press itself. */
export const usePressGate = (): (() => boolean) => useContext(Gate);

/** What has begun to close takes no press any more, though it can still be seen. */
export const PressGate = ({ isOpen, children }: { isOpen: () => boolean; children?: ReactNode }) => {
  const isAroundOpen = useContext(Gate);
  const isAllOpen = useCallback(() => isAroundOpen() && isOpen(), [isAroundOpen, isOpen]);
  return <Gate value={isAllOpen}>{children}</Gate>;
};
