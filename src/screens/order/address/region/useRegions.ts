import { useCallback, useEffect, useState } from 'react';
import type { Region } from '../../../../framework/api/records/address';
import { fetchRegions, knownRegions } from './regions';

interface Answer {
  parent?: string;
  regions?: Region[];
  isFailed?: boolean;
}

/** The regions in a parent: none while they are on their way, or while there is no parent. */
export const useRegions = (level: number, parent: string | undefined) => {
  const [answer, setAnswer] = useState<Answer>({});
  const load = useCallback(() => {
    if (parent === undefined) return undefined;
    let isLatest = true;
    const tell = (found: Answer): void => {
      if (isLatest) setAnswer({ parent, ...found });
    };
    tell({});
    fetchRegions(level, parent).then(
      (regions) => tell({ regions }),
      () => tell({ isFailed: true }),
    );
    return () => {
      isLatest = false;
    };
  }, [level, parent]);
  useEffect(load, [load]);
  const current = answer.parent === parent ? answer : {};
  const regions = current.regions ?? (parent === undefined ? undefined : knownRegions(level, parent));
  return { regions, isFailed: Boolean(current.isFailed), retry: () => void load() };
};
