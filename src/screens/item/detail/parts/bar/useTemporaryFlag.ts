import { useEffect, useState } from 'react';

const VISIBLE_TIME = 3000;

/** True for a moment after `flag` has become true. */
export const useTemporaryFlag = (flag: boolean): boolean => {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    if (!flag) return undefined;
    const timer = setTimeout(() => setIsOver(true), VISIBLE_TIME);
    return () => {
      clearTimeout(timer);
      setIsOver(false);
    };
  }, [flag]);
  return flag && !isOver;
};
