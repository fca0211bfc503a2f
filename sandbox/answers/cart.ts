/*
 * Answers the calls of the shopping cart for the signed-in user. What the client sends for a new
 * or changed line first goes through toCartItem, which turns it into a cart item or refuses it,
 * and only then does the world's cart change. Reading goes the other way: the lines are grouped by
 * stall for the list and by site for the counts.
 */
import type { CartGoods } from '@/framework/api/records/cart';
import { cartOf, cartOfSite, changeCartEntry, addToCart, removeFromCart, type CartItem } from '../world/cart';
import { findGoods } from '../world/goods/goods';
import { findSku } from '../world/goods/skuLines';
import { groupBy } from '../world/groupBy';
import type { World } from '../world/World';
import { refuse } from '../world/refuse';
import { signedIn, type Answers } from './answer';
import { cartLine } from './shapes/cartLine';
import { cartStall } from './shapes/stall';

/** Throws for what can not be ordered, before anything is changed. */
const toCartItem = (world: World, given: Pick<CartGoods, 'goodsID' | 'color' | 'size' | 'count' | 'spm'>): CartItem => {
  const goods = findGoods(world, given.goodsID);
  // The count may arrive as text: "2" becomes 2, while "", "1.5" and "abc" become 0, 1.5 and NaN,
  // which the check below refuses.
  const count = Number(given.count);
  if (!goods) refuse('宝贝不存在');
  if (!findSku(world, goods, given.color, given.size)) refuse('该宝贝没有这个颜色尺码');
  if (!Number.isInteger(count) || count < 1) refuse('商品数量不正确');
  return { goods, color: given.color, size: given.size, count, spm: given.spm };
};

export const cart: Answers<'cart'> = {
  getCartList: (world, { siteID }, caller) => {
    const lines = cartOfSite(world, signedIn(caller), siteID ?? '');
    // Groups by the stall object itself, so cartStall can be given the key directly. The total
    // below counts lines, not stalls or pieces.
    const byStall = groupBy(lines, ({ goods }) => goods.stall);
    const items = [...byStall].map(([stall, ofStall]) => ({
      ...cartStall(stall),
      cartInfos: ofStall.map((line) => cartLine(world, line)),
    }));
    return { items, total: lines.length };
  },
  getCartCount: (world, _params, caller) => {
    const bySite = groupBy(cartOf(world, signedIn(caller)), ({ goods }) => goods.stall.zdid);
    return [...bySite].map(([siteID, lines]) => ({ siteID, count: lines.length }));
  },

  putCartItem: (world, { goodsInfos, appendType }, caller) => {
    const user = signedIn(caller);
    // The whole list is converted before the loop adds anything. Joining the two steps would leave
    // the earlier entries in the cart when a later one is refused.
    const items = goodsInfos.map((given) => toCartItem(world, given));
    for (const item of items) addToCart(world, user, item, appendType === 'append');
  },
  updateCartItem: (world, { id, ...given }, caller) => {
    const user = signedIn(caller);
    // A falsy result from changeCartEntry is reported as a line that is no longer in the cart. The
    // new values are checked before that, so a wrong colour is refused first.
    if (!changeCartEntry(world, user, id, toCartItem(world, given))) refuse('该商品已不在进货车中');
  },
  deleteCartItems: (world, { ids }, caller) => removeFromCart(world, signedIn(caller), ids),
};
