import { ApiClient } from '@/framework/api/ApiClient';
import type { OrderRecord, PackageLine, SameTypeDetail } from '@/framework/api/records/order';
import { orFallback } from '../common/orFallback';
import { GOOD_TYPE_ALIAS, PACKAGE_GOOD_STATUS } from './orderStatus';

const { pending, unprocessed, outOfStock } = PACKAGE_GOOD_STATUS;

const isWaiting = ({ displayStatus }: SameTypeDetail): boolean =>
  displayStatus === pending || displayStatus === unprocessed;

/** Copies of the orders whose goods groups have been changed by `change`. */
const withGroups = (
  orders: readonly OrderRecord[],
  change: (group: SameTypeDetail) => SameTypeDetail,
): OrderRecord[] => {
  const changeLine = (line: PackageLine): PackageLine =>
    line.goodsTypeAlias === GOOD_TYPE_ALIAS.good ? { ...line, detail: line.detail.map(change) } : line;
  return orders.map((order) => ({
    ...order,
    pkgs: order.pkgs.map((pkg) => ({ ...pkg, sameType: pkg.sameType.map(changeLine) })),
  }));
};

/**
 * Returns copies in which goods that stalls have only announced count as out of stock. Without an answer they stand as
 * waiting until the orders are loaded again.
 */
export const checkBatchWaiting = async (orders: readonly OrderRecord[]): Promise<OrderRecord[]> => {
  const ids: string[] = [];
  const copies = withGroups(orders, (group) => {
    if (isWaiting(group)) ids.push(...group.packageDetailIDs);
    return group;
  });
  if (ids.length === 0) return copies;
  const answer = await orFallback(ApiClient.warehouse.getWaitingDetails({ ids }), undefined);
  if (!answer) return copies;
  const promised = new Map(answer.data.items.map(({ id, exceptedTime }) => [String(id), exceptedTime]));
  return withGroups(copies, (group) => {
    const times = isWaiting(group) ? group.packageDetailIDs.map((id) => promised.get(String(id)) ?? 0) : [];
    const predictHasTime = times.find((time) => time > 0);
    return predictHasTime ? { ...group, displayStatus: outOfStock, predictHasTime } : group;
  });
};
