import type { PointsInfo } from '@/framework/api/records/points';
import { costOf, type Offer, type OfferKind } from './Offer';

/** Shown to stalls without a level. */
export const NOT_A_VIP = '抱歉您不是vip客户, 请联系客服开通';

/** Why the stall can't have this offer; undefined if it can. */
export const findExchangeObstacle = (
  offer: Offer,
  { level, currentPoints }: PointsInfo,
  unit: OfferKind['unit'],
): string | undefined => {
  if (!offer.canBuy) return '无兑换次数';
  if (offer.isWithdrawn) return '已下架';
  if (offer.remaining <= 0) return '已兑换完';
  if (level <= 0) return NOT_A_VIP;
  // The number may still be being typed.
  if (offer.count < offer.minCount) return `最少${offer.minCount}${unit}`;
  return costOf(offer) > currentPoints ? '当前可用积分余额不足' : undefined;
};
