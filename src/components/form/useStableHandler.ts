import { useCallback, useLayoutEffect, useRef } from 'react';

/** Returns a stable function that calls the latest handler, so that memoised rows don't render again. */
export const useStableHandler = <Args extends unknown[], Result>(handler?: (...args: Args) => Result) => {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  return useCallback((...args: Args): Result | undefined => latest.current?.(...args), []);
};
