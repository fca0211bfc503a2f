import { useResource } from '@/parts/loading/useResource';
import { fetchRegions, cachedRegions } from './regions';

/** The regions in a parent: none while they are on their way, or while there is no parent. */
export const useRegions = (level: number, parent: string | undefined) => {
  const { value, failure, reload } = useResource(
    parent,
    async () => (parent === undefined ? undefined : fetchRegions(level, parent)),
    { value: parent === undefined ? undefined : cachedRegions(level, parent) },
  );
  return { regions: value, isFailed: Boolean(failure), retry: reload };
};
