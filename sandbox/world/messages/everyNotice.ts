/*
 * Fills the inbox of the "buyer-full" account with order notices that cover the kinds of redirect
 * one by one. It first collects real ids from the buyer's first order, that order's first parcel
 * and the first goods of site 42, then builds a table of titles and redirects, and finally sends
 * each row. The application and post ids are fixed values that are not looked up.
 */
import type { NoticeRedirect } from '@/framework/api/records/notice';
import { NoticeMsgType } from '@/framework/config/enums/messages';
import { accountOfScenario } from '../accounts';
import { goodsOfSite } from '../goods/goods';
import { ordersOf } from '../trade/orderBook';
import type { World } from '../World';
import { sendMessage } from './inbox';

/** One notice for each thing that a notice can open, the latest of the full buyer's order notices. */
export const sendEveryNotice = (world: World): void => {
  const buyer = accountOfScenario(world, 'buyer-full');
  const goods = goodsOfSite(world, 42)[0];
  // Either every notice is sent or none: a missing buyer, goods, order or parcel ends the function
  // before the first sendMessage.
  if (!buyer || !goods) return;
  const [order] = ordersOf(world, buyer);
  const [parcel] = order?.parcels ?? [];
  if (!order || !parcel) return;
  const { id: order_id } = order;
  const { id: packageID } = parcel;
  // Both the out-of-stock and the failed-pickup notice refer to all pieces of this parcel,
  // whatever their status is.
  const packageDetailIDs = parcel.pieces.map(({ id }) => id);
  const { sid } = goods.stall;
  const items = [{ goodsNo: goods.itemNo, color: '黑色', size: 'M', price: 1250, count: 2, shopName: '' }];
  const all: [title: string, opens: NoticeRedirect][] = [
    ['订单详情', { app_redirect_type: 'order_detail', order_id }],
    ['待备货', { app_redirect_type: 'prepare_goods_detail', shop_id: sid }],
    ['包裹已发出', { app_redirect_type: 'express_detail', order_id, packageID }],
    ['换货', { app_redirect_type: 'exchange_goods' }],
    ['缺货', { app_redirect_type: 'stockout', packageDetailIDs }],
    ['拿货失败', { app_redirect_type: 'take_cancel', packageDetailIDs }],
    ['退款', { app_redirect_type: 'refund_return', applyType: 'refund', apply_id: '9000004' }],
    ['退货', { app_redirect_type: 'refund_return', applyType: 'return', apply_id: '9000005' }],
    ['付款明细', { app_redirect_type: 'payment_detail' }],
    ['入驻申请未通过', { app_redirect_type: 'USER_CREATE_SHOP_FAILURE', apply_id: '1' }],
    ['动态已发布', { app_redirect_type: 'NEWS_MAIN_SCREEN' }],
    ['动态未通过', { app_redirect_type: 'NEWS_EDIT_GOOD', post_id: 1 }],
    ['宝贝', { app_redirect_type: 'goods_detail', goods_id: goods.gid }],
    ['上新', { app_redirect_type: 'shop_detail_new', sid }],
    ['网页', { app_redirect_type: 'h5', resource_url: '/pages/wap/faq/index' }],
    ['系统通知', { app_redirect_type: 'system_notice' }],
    ['报单', { app_redirect_type: 'reported_bills', items }],
    ['缺少订单号', { app_redirect_type: 'order_detail' }],
  ];
  // Each message goes to the front of the inbox, so the last row ends up on top. All have the kind
  // `order`, even those that open a stall or a web page, so they appear together in one list.
  for (const [title, opens] of all)
    sendMessage(world, buyer, { kind: NoticeMsgType.order, title, content: `点击查看：${title}`, opens });
};
