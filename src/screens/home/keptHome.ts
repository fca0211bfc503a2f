import type { StateKey } from '../../framework/store/stateKey';
import { childKey } from '../../framework/store/stateKey';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { Store } from '../../framework/store/Store';

type Kept = typeof STATEKEYS.INDEX_HOME_KEPT extends StateKey<infer Value> ? Value : never;
type Part = 'categories' | 'goods';

const KEPT = STATEKEYS.INDEX_HOME_KEPT;

/** Whether what the phone holds of the home page, its banner included, belongs to this site. */
export const isKeptOf = (zdid: number): boolean => Store.get(childKey(KEPT, 'zdid')) === zdid;

/** The home page turns to a site: what was kept of another one must not show up here. */
export const turnKeptHomeTo = (zdid: number): void => {
  if (isKeptOf(zdid)) return;
  Store.update(STATEKEYS.INDEX_TOP_BANNER, undefined);
  Store.update(KEPT, { zdid });
};

/** The categories of this run are the kept ones. */
export const forgetKeptHome = (zdid: number): void => {
  Store.update(STATEKEYS.INDEX_TOP_BANNER, undefined);
  Store.update(KEPT, { zdid });
  Store.update(childKey(STATEKEYS.ITEMS_HOME__CATEGORY, String(zdid)), undefined);
};

export const readKeptHome = <Name extends Part>(zdid: number, name: Name): Kept[Name] =>
  isKeptOf(zdid) ? (Store.get(childKey(KEPT, name)) as Kept[Name]) : undefined;

/** An answer for a site that was left meanwhile is not kept. */
export const keepHome = <Name extends Part>(zdid: number, name: Name, value: Kept[Name]): void => {
  if (isKeptOf(zdid)) Store.update(childKey(KEPT, name) as StateKey, value);
};
