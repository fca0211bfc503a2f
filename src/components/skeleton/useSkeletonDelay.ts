import { useEffect, useState } from 'react';

/** Content that comes sooner never shows its shapes. */
const DELAY = 150;

/** How many waits are shown. What follows one of them in its place is shown at once. */
let shown = 0;

/** Whether the wait has become long enough to be shown. */
export const useSkeletonDelay = (): boolean => {
  const [isOver, setOver] = useState(() => shown > 0);
  useEffect(() => {
    if (!isOver) {
      const timer = setTimeout(() => setOver(true), DELAY);
      return () => clearTimeout(timer);
    }
    shown += 1;
    return () => {
      shown -= 1;
    };
  }, [isOver]);
  return isOver;
};
