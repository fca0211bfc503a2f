import { createEvents } from './createEvents';

type PostChange =
  | { kind: 'published' }
  | { kind: 'removed'; id: number }
  | { kind: 'liked'; id: number; isLiked: boolean };

/** What can be changed on the server from one screen while others show it. */
export interface Changes {
  /** Their ids; empty where they aren't known, as with new orders. */
  orders: readonly string[];
  /** Those of the former way to order have screens of their own. */
  legacyOrders: readonly string[];
  cart: undefined;
  /** Ids of goods with another price, stock or record. */
  goods: readonly number[];
  /** Ids of stalls with another record. Follows have their own events. */
  stalls: readonly number[];
  posts: PostChange;
}

/**
 * The one way to say that something has changed: `changes.emit('goods', [gid])`. Class screens listen with
 * `this.subscribeToChanges`, function parts with `useChanges`: both wait until they can be seen.
 */
export const changes = createEvents<Changes>();
