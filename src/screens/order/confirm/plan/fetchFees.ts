import { ApiClient } from '../../../../framework/api/ApiClient';
import type { FeeAmount, OrderFee } from '../../../../framework/api/records/order';
import type { OrderFeeItem } from '../../../../framework/api/records/orderRequest';

/** Fees that don't apply may be missing or null. */
const noFee: FeeAmount = { original: 0, discount: 0 };

/** Fails where a site or its total is missing: its order would seem to cost nothing. */
export const fetchFees = async (items: OrderFeeItem[]): Promise<OrderFee[]> => {
  const { data } = await ApiClient.orderv2.getOrderFee({ items });
  const priced = new Set(data.items.flatMap(({ siteID, total }) => (total ? siteID : [])));
  if (!items.every(({ siteID }) => priced.has(siteID))) throw new Error('订单金额不完整，请重试');
  return data.items.map((fee) => ({
    ...fee,
    goodsTotal: fee.goodsTotal || noFee,
    qcFee: fee.qcFee || noFee,
    daifaServiceFee: fee.daifaServiceFee || noFee,
    videoFee: fee.videoFee || noFee,
  }));
};
