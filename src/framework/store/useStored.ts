import { useMemo, useSyncExternalStore } from 'react';
import { toPlain } from './conversion';
import type { StateKey } from './stateKey';
import { Store } from './Store';

/** What can be compared after each write. A record that is made anew by each reading would be drawn for ever. */
type Primitive = string | number | boolean | null | undefined;

/**
 * For function parts: what lies at a key, or what a reading of the Store comes to, drawn again when it changes.
 * `useStored(STATEKEYS.SITE_CURRENT_SITE)`, `useStored(getDaifaCartCount)`.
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
