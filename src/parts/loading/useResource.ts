import { useState } from 'react';
import { useReloadAfterAway } from '@/components/base/useChanges';
import { useStableHandler } from '@/components/form/useStableHandler';
import { usePages } from '../list/usePages';
import { Resource, type ResourceOptions, type ResourceView } from './Resource';

type Loaded<Value> = ResourceView<Value> & Pick<Resource<Value>, 'setValue' | 'refresh' | 'reload'>;

/** A `Resource` for function components. Another `key` creates a new one, without a value. */
export const useResource = <Value>(
  key: unknown,
  fetch: () => Promise<Value>,
  options?: ResourceOptions<Value>,
): Loaded<Value> => {
  const latestFetch = useStableHandler(fetch) as () => Promise<Value>;
  const createResource = () => ({ key, resource: new Resource(latestFetch, options) });
  const [current, setHeld] = useState(createResource);
  if (current.key !== key) setHeld(createResource());
  const { setValue, refresh, reload, reloadAfter } = current.resource;
  useReloadAfterAway(reloadAfter, reload);
  return { ...usePages(current.resource), setValue, refresh, reload };
};
