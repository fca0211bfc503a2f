import { startTransition, useEffect, useState } from 'react';

/** Fills any phone's display. */
const FIRST = 12;
const STEP = 10;

/**
 * How many of a long page's rows to draw now: first as many as can be seen, then a few more at a time, between which the
 * app takes touches. What stands below them has to wait for the last one, so that nothing moves.
 */
export const useRowsInSteps = (total: number, step = STEP): number => {
  const [count, setCount] = useState(Math.max(FIRST, step));
  useEffect(() => {
    if (count < total) startTransition(() => setCount(count + step));
  }, [count, total, step]);
  return Math.min(count, total);
};
