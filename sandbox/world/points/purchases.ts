/*
 * Sells advert slots and gifts for a stall's points. A purchase first checks the amount, then how
 * often the stall may buy, then the offer, level and balance, and changes something only after all
 * of these. It then logs a negative points change, lowers the stock that the site's stalls share,
 * and returns the bought slot or the gift's code. The time can be passed in, so earlier purchases
 * can be replayed under the same rules.
 */
import type { AdStatus, ExchangeGood, PointsAdvert } from '@/framework/api/records/points';
import { dayNumber } from '../Clock';
import type { Goods } from '../goods/goods';
import { refuse } from '../refuse';
import type { Stall } from '../stalls/stalls';
import { area, areaOf, type World } from '../World';
import { changePoints, pointsAccountOf, standingOf } from './pointsAccount';

/** An advert slot that a stall has bought for some days, with its goods once they are chosen. */
export interface BoughtSlot {
  id: number;
  slot: PointsAdvert;
  days: number;
  bought: number;
  advert?: { goods: Goods; picture: string; start: number };
}

const DAY = 86400;
const SHOWN = 1;
const WAITING = 2;
const OVER = 0;
/** How often a stall may have the same gift within a month. */
const GIFTS_A_MONTH = 2;

/** The latest first. */
export const boughtSlotsOf = areaOf((_world: World, _stall: Stall) => ({ slots: [] as BoughtSlot[] }));

/**
 * The paid days start with the advert, not with the purchase: 10 days bought today and used from
 * day 3 on last until day 13. Without an advert the purchase time counts.
 */
export const beginOf = ({ bought, advert }: BoughtSlot): number => advert?.start ?? bought;

export const endOf = (one: BoughtSlot): number => beginOf(one) + one.days * DAY;

const isByStaff = ({ slot }: BoughtSlot): boolean => slot.operationType === 1;

/**
 * A slot still waiting for its goods never runs out, and so keeps the stall from buying it again.
 * Slots run by staff skip the waiting. The end itself is already over.
 */
export const slotStatus = (world: World, one: BoughtSlot, now = world.clock.now()): AdStatus => {
  if (!one.advert && !isByStaff(one)) return WAITING;
  return now < endOf(one) ? SHOWN : OVER;
};

/** A stall can't buy a slot again while it still has it. */
export const mayBuySlot = (world: World, stall: Stall, slot: PointsAdvert, now = world.clock.now()): boolean =>
  !boughtSlotsOf(world, stall).slots.some((one) => one.slot === slot && slotStatus(world, one, now) !== OVER);

/**
 * Counts exchanges, not pieces: five bags taken at once use up one of the two turns.
 */
export const mayHaveGift = (world: World, stall: Stall, { name }: ExchangeGood, now = world.clock.now()): boolean =>
  pointsAccountOf(world, stall).changes.filter(({ gift, time }) => gift?.name === name && time > now - 30 * DAY)
    .length < GIFTS_A_MONTH;

interface Offer {
  status: number;
  currentCount: number;
  realPoints: number;
}

/** Whether a stall can buy this many of an offer. */
const check = (world: World, stall: Stall, offer: Offer, count: number, wanted: number): void => {
  // The level comes from all points ever earned, so spending doesn't lower it; it is 0 below 100
  // points. The order of the checks decides which message a stall sees.
  const { level, current } = standingOf(world, stall);
  if (offer.status !== SHOWN) refuse('已下架');
  if (offer.currentCount < wanted) refuse(offer.currentCount > 0 ? `仅剩${offer.currentCount}份` : '已兑换完');
  if (level === 0) refuse('积分兑换仅限VIP档口使用');
  if (count * offer.realPoints > current) refuse('当前可用积分余额不足');
};

const isWithin = (count: number, least: number, most: number): boolean =>
  Number.isInteger(count) && count >= least && count <= most;

/**
 * One counter per world for both slots and gift codes, so their numbers never repeat each other.
 */
const ids = area(() => ({ last: 0 }));

const nextId = (world: World): number => (ids(world).last += 1);

/** Spends the points for a slot. */
export const buySlot = (
  world: World,
  stall: Stall,
  slot: PointsAdvert,
  days: number,
  now = world.clock.now(),
): BoughtSlot => {
  if (!isWithin(days, slot.minBuyDay, slot.maxBuyDay)) refuse('兑换天数不正确');
  if (!mayBuySlot(world, stall, slot, now)) refuse('无兑换次数');
  // Days multiply the price but take one piece of stock: 7 days at 20 points cost 140 and lower
  // the count by 1. For gifts both numbers are the count.
  check(world, stall, slot, days, 1);
  const { adAliasName: name, coverUrl, realPoints } = slot;
  changePoints(world, stall, { type: 4, points: -days * realPoints, slot: { name, coverUrl, days } }, now);
  slot.currentCount -= 1;
  // The caller gets the same object that is in the list, so setting `advert` on it later starts
  // the slot.
  const bought: BoughtSlot = { id: 500000 + nextId(world), slot, days, bought: now };
  boughtSlotsOf(world, stall).slots.unshift(bought);
  return bought;
};

/** Spends the points for a gift and returns its code. */
export const exchangeGift = (
  world: World,
  stall: Stall,
  gift: ExchangeGood,
  count: number,
  now = world.clock.now(),
): number => {
  if (!isWithin(count, 1, gift.maxExchangeCount)) refuse('兑换数量不正确');
  if (!mayHaveGift(world, stall, gift, now)) refuse('无兑换次数');
  check(world, stall, gift, count, count);
  // The day stands in front and the counter in the last four digits, as long as it is below 10000.
  const code = dayNumber(now) * 10000 + nextId(world);
  const { name, coverUrl, realPoints } = gift;
  changePoints(world, stall, { type: 9, points: -count * realPoints, gift: { name, coverUrl, count, code } }, now);
  gift.currentCount -= count;
  return code;
};
