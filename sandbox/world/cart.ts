import type { Account } from './accounts';
import { createFirstCart } from './firstCarts';
import type { Goods } from './goods/goods';
import { area, areaOf, type World } from './World';

/** Pieces of one goods, colour and size that somebody means to order. */
export interface CartItem {
  goods: Goods;
  color: string;
  size: string;
  count: number;
  /** The place in the app where the buyer found the goods. */
  spm?: string;
}

/** One line for each goods, colour and size. */
export interface CartEntry extends CartItem {
  id: number;
}

const FIRST_ID = 700001;

const ids = area(() => ({ next: FIRST_ID }));

const create = (world: World, item: CartItem): CartEntry => {
  const id = ids(world).next;
  ids(world).next += 1;
  return { ...item, id };
};

const carts = areaOf((world: World, user: Account) => ({
  lines: createFirstCart(world, user).map((item) => create(world, item)),
}));

/** Everything that somebody has in the cart, over all sites, the latest first. */
export const cartOf = (world: World, user: Account): readonly CartEntry[] => carts(world, user).lines;

const isSame = (one: CartItem, other: CartItem): boolean =>
  one.goods.gid === other.goods.gid && one.color === other.color && one.size === other.size;

const sharing = area(() => ({ isShared: false }));

/** From now on, all sites show one cart. */
export const shareCartBetweenSites = (world: World): void => {
  sharing(world).isShared = true;
};

export const cartOfSite = (world: World, user: Account, siteID: number | string): CartEntry[] =>
  cartOf(world, user).filter(({ goods }) => sharing(world).isShared || String(goods.stall.zdid) === String(siteID));

/** Sets the count of a line or adds to it; creates the line if necessary. */
export const addToCart = (world: World, user: Account, item: CartItem, isAdding = false): void => {
  const cart = carts(world, user);
  const line = cart.lines.find((entry) => isSame(entry, item));
  if (line) line.count = item.count + (isAdding ? line.count : 0);
  else cart.lines = [create(world, item), ...cart.lines];
};

/** Changes a line's colour, size and count. Pieces of such a line, even if it's the same one, are added. */
export const changeCartEntry = (
  world: World,
  user: Account,
  id: number,
  change: Pick<CartItem, 'color' | 'size' | 'count'>,
): CartEntry | undefined => {
  const cart = cartOf(world, user);
  const line = cart.find((entry) => entry.id === Number(id));
  if (!line) return undefined;
  const other = cart.find((entry) => isSame(entry, { ...line, ...change }));
  if (!other) return Object.assign(line, { color: change.color, size: change.size, count: change.count });
  other.count += change.count;
  if (other !== line) removeFromCart(world, user, [line.id]);
  return other;
};

/** Ignores lines that no longer exist. */
export const removeFromCart = (world: World, user: Account, lineIds: readonly (number | string)[]): void => {
  const gone = new Set(lineIds.map(Number));
  const cart = carts(world, user);
  cart.lines = cart.lines.filter(({ id }) => !gone.has(id));
};
