import { useEffect, useState } from 'react';

const SHOWN_FOR = 3000;

/** True for a moment after `flag` has become true. */
export const useBriefly = (flag: boolean): boolean => {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    if (!flag) return undefined;
    const timer = setTimeout(() => setIsOver(true), SHOWN_FOR);
    return () => {
      clearTimeout(timer);
      setIsOver(false);
    };
  }, [flag]);
  return flag && !isOver;
};
