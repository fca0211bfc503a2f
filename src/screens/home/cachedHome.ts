import type { StateKey } from '@/framework/store/stateKey';
import { childKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';

type CachedHome = typeof STATEKEYS.INDEX_HOME_KEPT extends StateKey<infer Value> ? Value : never;
type Part = 'categories' | 'goods';

const CACHE = STATEKEYS.INDEX_HOME_KEPT;

/** Whether the cached home page, with its banner, belongs to this site. */
export const isHomeCachedFor = (zdid: number): boolean => Store.get(childKey(CACHE, 'zdid')) === zdid;

/** Clears the cache when the site has changed. */
export const switchCachedHome = (zdid: number): void => {
  if (isHomeCachedFor(zdid)) return;
  Store.update(STATEKEYS.INDEX_TOP_BANNER, undefined);
  Store.update(CACHE, { zdid });
};

/** Also clears the categories in the store, which came from the cache. */
export const clearCachedHome = (zdid: number): void => {
  Store.update(STATEKEYS.INDEX_TOP_BANNER, undefined);
  Store.update(CACHE, { zdid });
  Store.update(childKey(STATEKEYS.ITEMS_HOME__CATEGORY, zdid), undefined);
};

export const readCachedHome = <Name extends Part>(zdid: number, name: Name): CachedHome[Name] =>
  isHomeCachedFor(zdid) ? (Store.get(childKey(CACHE, name)) as CachedHome[Name]) : undefined;

/** Ignores answers for a site that is no longer current. */
export const cacheHome = <Name extends Part>(zdid: number, name: Name, value: CachedHome[Name]): void => {
  if (isHomeCachedFor(zdid)) Store.update(childKey(CACHE, name) as StateKey, value);
};
