import { useMemo, type ReactElement } from 'react';
import { reportOnce } from '@/framework/navigation/reportFailure';
import { BrokenRow, RowBoundary } from './RowBoundary';

type Render<Info> = (info: Info) => ReactElement | null;

/** For `renderItem` of a list: each row in a `RowBoundary`. */
export const safeRows =
  <Info,>(render?: Render<Info> | null, marksBroken = false): Render<Info> =>
  (info) => {
    try {
      return <RowBoundary marksBroken={marksBroken}>{render?.(info)}</RowBoundary>;
    } catch (error) {
      reportOnce(error);
      return marksBroken ? <BrokenRow /> : null;
    }
  };

/** The same within a function component. */
export const useSafeRows = <Info,>(render?: Render<Info> | null, marksBroken = false): Render<Info> =>
  useMemo(() => safeRows(render, marksBroken), [render, marksBroken]);
