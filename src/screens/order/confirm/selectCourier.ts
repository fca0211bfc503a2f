import { Toast } from '@/components/overlay/Toast';
import { noChoices } from '@/utils/order/request/OrderDraft';
import { checkIsReceivedBySelf } from '@/utils/order/request/orderRequests';
import type { OrderPlan } from './plan/OrderPlan';
import { chooseCourier } from './sheets/chooseCourier';

/** Lets the buyer choose a site's courier. */
export const selectCourier = async (order: OrderPlan, zdid: number): Promise<void> => {
  const { team } = order.state.sites[zdid] ?? noChoices;
  if (!team) return Toast.info('请先选择代发团队');
  if (!checkIsReceivedBySelf(order.state.mode) && !order.state.receiver) return Toast.info('请先填写收货地址');
  Toast.loading('加载中');
  const couriers = await order.fetchOptions(zdid, 'couriers');
  if (!couriers) return undefined;
  Toast.hide();
  const { sites, fees } = order.state;
  const fee = fees.find(({ siteID }) => siteID === zdid);
  const chosen = await chooseCourier(
    couriers,
    team.displayServiceFeeToPostage ? (fee?.daifaServiceFee.discount ?? 0) : 0,
    sites[zdid]?.courier,
  );
  if (chosen) order.chooseCourier(zdid, chosen);
  return undefined;
};
