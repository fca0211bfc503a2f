import { useState } from 'react';
import { useReloadAfterAway } from '../../components/base/useChanges';
import { useStableHandler } from '../../components/form/useStableHandler';
import { usePages } from '../list/usePages';
import { Resource, type ResourceOptions, type ResourceView } from './Resource';

type Loaded<Value> = ResourceView<Value> & Pick<Resource<Value>, 'change' | 'refresh' | 'reload'>;

/** One thing for function parts. Another `key` stands for another thing, which begins without a value. */
export const useResource = <Value>(
  key: unknown,
  fetch: () => Promise<Value>,
  options?: ResourceOptions<Value>,
): Loaded<Value> => {
  const latest = useStableHandler(fetch) as () => Promise<Value>;
  const begin = () => ({ key, resource: new Resource(latest, options) });
  const [held, setHeld] = useState(begin);
  if (held.key !== key) setHeld(begin());
  const { change, refresh, reload, reloadAfter } = held.resource;
  useReloadAfterAway(reloadAfter, reload);
  return { ...usePages(held.resource), change, refresh, reload };
};
