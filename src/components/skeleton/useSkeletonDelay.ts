import { useEffect, useState } from 'react';

/** Milliseconds. Content that loads sooner shows no skeleton. */
const DELAY = 150;

/** How many skeletons are visible. One that replaces another is shown at once. */
let shown = 0;

/** Whether loading has taken long enough for the skeleton to be shown. */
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
