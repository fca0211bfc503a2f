import { useCallback, useLayoutEffect, useRef } from 'react';

/** A handler that stays the same function while it calls the latest one, so that memoised rows needn't draw again. */
export const useStableHandler = <Args extends unknown[], Result>(handler?: (...args: Args) => Result) => {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  return useCallback((...args: Args): Result | undefined => latest.current?.(...args), []);
};
