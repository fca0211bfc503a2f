import { useMemo, type ReactElement } from 'react';
import { BrokenRow, RowBoundary } from './RowBoundary';

type Render<Info> = (info: Info) => ReactElement | null;

/** For `renderItem` of a list: each row in a `RowBoundary`. */
export const useSafeRows = <Info,>(render?: Render<Info> | null, marksBroken = false): Render<Info> =>
  useMemo(
    () => (info) => {
      try {
        return <RowBoundary marksBroken={marksBroken}>{render?.(info)}</RowBoundary>;
      } catch (error) {
        console.error(error);
        return marksBroken ? <BrokenRow /> : null;
      }
    },
    [render, marksBroken],
  );
