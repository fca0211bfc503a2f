import { ApiClient } from '../../../../framework/api/ApiClient';
import type { FeeAmount, OrderFee } from '../../../../framework/api/records/order';
import type { OrderFeeItem } from '../../../../framework/api/records/orderRequest';

/** A fee that isn't due may be left out, or be null. */
const nothing: FeeAmount = { original: 0, discount: 0 };

/** Fails where a site or its total is missing: its order would seem to cost nothing. */
export const fetchFees = async (items: OrderFeeItem[]): Promise<OrderFee[]> => {
  const { data } = await ApiClient.orderv2.getOrderFee({ items });
  const priced = new Set(data.items.flatMap(({ siteID, total }) => (total ? String(siteID) : [])));
  if (!items.every(({ siteID }) => priced.has(String(siteID)))) throw new Error('订单金额不完整，请重试');
  return data.items.map((fee) => ({
    ...fee,
    goodsTotal: fee.goodsTotal || nothing,
    qcFee: fee.qcFee || nothing,
    daifaServiceFee: fee.daifaServiceFee || nothing,
    videoFee: fee.videoFee || nothing,
  }));
};
