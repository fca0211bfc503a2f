import { NoticeMsgType } from '../../../src/framework/config/enums/messages';
import { PACKAGE_GOOD_STATUS } from '../../../src/framework/config/enums/orderStatus';
import type { Order, Parcel } from '../trade/Order';
import type { World } from '../World';
import { sendMessage } from './inbox';

const kind = NoticeMsgType.order;

export const tellShipped = (world: World, { id, code, buyer }: Order, parcel: Parcel): void =>
  sendMessage(world, buyer, {
    kind,
    title: '包裹已发出',
    content: `您的订单 ${code} 已由代发发出，${parcel.expressCompany} ${parcel.expressNo}`,
    opens: { app_redirect_type: 'express_detail', order_id: id, packageID: parcel.id },
  });

/** Asks what to do with the pieces that the stalls don't have. */
export const tellOutOfStock = (world: World, { code, buyer }: Order, { pieces }: Parcel): void => {
  const missing = pieces.filter(({ status }) => status === PACKAGE_GOOD_STATUS.outOfStock);
  if (missing.length === 0) return;
  sendMessage(world, buyer, {
    kind,
    title: '商品缺货',
    content: `您的订单 ${code} 有${missing.length}件商品缺货，请选择等待或退款`,
    opens: { app_redirect_type: 'stockout', packageDetailIDs: missing.map(({ id }) => id) },
  });
};
