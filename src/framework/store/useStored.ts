import { useMemo, useSyncExternalStore } from 'react';
import { toPlain } from './conversion';
import type { StateKey } from './stateKey';
import { Store } from './Store';

/** Values that can be compared after each write. A record that is created anew at each read would render for ever. */
type Primitive = string | number | boolean | null | undefined;

/**
 * For function components: the value at a key, or the result of a function that reads the Store. Renders again when it
 * changes. `useStored(STATEKEYS.SITE_CURRENT_SITE)`, `useStored(getDaifaCartCount)`.
 */
export function useStored<Value>(key: StateKey<Value>): Value | undefined;
export function useStored<Value extends Primitive>(read: () => Value): Value;
export function useStored(source: StateKey | (() => Primitive)): unknown {
  const stored = useSyncExternalStore(
    Store.subscribe,
    typeof source === 'string' ? () => Store.getStored(source) : source,
  );
  return useMemo(() => toPlain(stored), [stored]);
}
