/*
 * Turns what happens to an order into inbox messages. Three of the functions write to the buyer
 * and one to the owners of the stalls concerned; all go through sendMessage, which adds an unread
 * message at the top. The redirect carries the ids of the order, parcel, pieces or stall that a
 * tap should open. Nothing here remembers what was sent, so calling a function twice sends its
 * message twice.
 */
import { NoticeMsgType } from '@/framework/config/enums/messages';
import { GOOD_TYPE_ALIAS, PACKAGE_GOOD_STATUS } from '@/framework/config/enums/orderStatus';
import { accountById } from '../accounts';
import { groupBy } from '../groupBy';
import type { Order, Parcel, Piece } from '../trade/Order';
import type { World } from '../World';
import { sendMessage } from './inbox';

const kind = NoticeMsgType.order;

export const notifyShipped = (world: World, { id, code, buyer }: Order, parcel: Parcel): void =>
  sendMessage(world, buyer, {
    kind,
    title: '包裹已发出',
    content: `您的订单 ${code} 已由代发发出，${parcel.expressCompany} ${parcel.expressNo}`,
    opens: { app_redirect_type: 'express_detail', order_id: id, packageID: parcel.id },
  });

/** Asks what to do with the pieces that the stalls don't have. */
export const notifyOutOfStock = (world: World, { code, buyer }: Order, { pieces }: Parcel): void => {
  // Both the count and the ids cover only these pieces: with two of five out of stock, the message
  // speaks of two. A parcel that lacks nothing causes no message, so callers need not check first.
  const missing = pieces.filter(({ status }) => status === PACKAGE_GOOD_STATUS.outOfStock);
  if (missing.length === 0) return;
  sendMessage(world, buyer, {
    kind,
    title: '商品缺货',
    content: `您的订单 ${code} 有${missing.length}件商品缺货，请选择等待或退款`,
    opens: { app_redirect_type: 'stockout', packageDetailIDs: missing.map(({ id }) => id) },
  });
};

/** The goods are no longer sold, so the buyer has to decide about the pieces. */
export const notifyNotSold = (world: World, { code, buyer }: Order, pieces: readonly Piece[]): void =>
  sendMessage(world, buyer, {
    kind,
    title: '拿货失败',
    content: `您的订单 ${code} 有${pieces.length}件商品已下架，无法拿货，请申请退款`,
    opens: { app_redirect_type: 'take_cancel', packageDetailIDs: pieces.map(({ id }) => id) },
  });

/** Notifies the stalls whose owners can sign in of what they have to prepare. */
export const notifyStalls = (world: World, { parcels }: Order): void => {
  // Holds the stall once for each piece, not once for each stall, so the size of a group below is
  // the number of pieces to prepare. Wares of other kinds add nothing.
  const wares = parcels
    .flatMap(({ pieces }) => pieces)
    .flatMap(({ ware }) => (ware.kind === GOOD_TYPE_ALIAS.good ? ware.goods.stall : []));
  for (const [{ sid, shopName, ownerId }, pieces] of groupBy(wares, (stall) => stall)) {
    // Stalls without an owner or whose owner has no account are passed over. Somebody who owns two
    // stalls in the order gets two messages, each with its own `sid`.
    const owner = ownerId && accountById(world, ownerId);
    if (!owner) continue;
    sendMessage(world, owner, {
      kind: NoticeMsgType.stock,
      sid,
      title: '备货提醒',
      content: `${shopName}有${pieces.length}件代发商品待备货，请尽快准备。`,
      opens: { app_redirect_type: 'prepare_goods_detail', shop_id: sid },
    });
  }
};
