import type { LackPackage, LackPiece } from '@/framework/api/records/afterSale';
import { getDateStr } from '@/utils/date/format';
import { PACKAGE_GOOD_STATUS } from '@/utils/order/orderStatus';

const { outOfStock, cancelPickup } = PACKAGE_GOOD_STATUS;

/** Why a piece is missing, and when it is expected. */
export const shortageReason = ({ displayStatus, remark, predictHasTime }: LackPiece): string => {
  if (displayStatus === cancelPickup) return `失败原因：${remark || '暂无备注'}`;
  if (displayStatus !== outOfStock) return '';
  const expected = predictHasTime > 0 ? `，档口预计 ${getDateStr(predictHasTime)} 来货` : '';
  return `缺货情况：${remark || '暂时缺货'}${expected}`;
};

export const solutionsFor = (packages: readonly LackPackage[]): string[] => {
  const states = packages.flatMap(({ details }) => details.map(({ displayStatus }) => displayStatus));
  return [
    ...(states.includes(outOfStock) ? ['等代发再次拿货'] : []),
    ...(states.includes(outOfStock) || states.includes(cancelPickup) ? ['找其他档口同款'] : []),
  ];
};
