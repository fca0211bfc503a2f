/*
 * Plays through the last 60 days of a stall's points, so that its log, level and purchases look
 * lived in. It uses the same functions as live actions, with past times passed in, so limits,
 * stock and balance apply here too. Days run from the oldest to the latest, because changes and
 * purchases are put at the front of their lists and points must be earned before they are spent.
 * The adverts of a site are then read from the purchases that result.
 */
import { firstGoodsOf } from '../goods/goods';
import { goodsPicture } from '../goods/goodsPictures';
import { attempt, Refusal } from '../refuse';
import { allStalls, type Stall } from '../stalls/stalls';
import { areaOf, type World } from '../World';
import { changePoints, doTask } from './pointsAccount';
import { giftsFor, slotsOf } from './pointsOffers';
import { boughtSlotsOf, buySlot, exchangeGift, slotStatus, type BoughtSlot } from './purchases';

const DAY = 86400;
const DAYS = 60;

/** What stalls bought: how many days ago, the offer's place in its list, for how many days, and whether it has goods. */
const slotsBought: [daysAgo: number, place: number, days: number, hasGoods: boolean][] = [
  [48, 3, 7, true],
  [33, 2, 15, true],
  [20, 1, 2, false],
  [12, 0, 20, true],
  [5, 4, 10, true],
  [1, 2, 5, false],
];
/**
 * A place is an index into the gift rows, so reordering those changes this history. Place 0 twice
 * costs 2 × 120 = 240 points.
 */
const giftsBought: [daysAgo: number, place: number, count: number][] = [
  [41, 0, 2],
  [16, 7, 1],
  [3, 2, 1],
];

/** Creates a stall's earlier points changes. Stalls without goods or level have none. */
export const beginPoints = areaOf((world: World, stall: Stall): void => {
  const goods = firstGoodsOf(world, stall).filter(({ isOnSale }) => isOnSale);
  if (!stall.ownerId || stall.vipLevel === 0 || goods.length === 0) return;
  const throws = world.dice.row('points', stall.sid);
  const start = world.clock.now() - DAYS * DAY;
  // Type 6 brings no level bonus. A stall of VIP level 1 starts with 1500 points, which is exactly
  // points level 5.
  changePoints(world, stall, { type: 6, points: stall.vipLevel * 1500 }, start);
  for (let daysAgo = DAYS - 1; daysAgo > 0; daysAgo -= 1) {
    const time = world.clock.now() - daysAgo * DAY;
    // True 55 and 25 days ago.
    if (daysAgo % 30 === 25) changePoints(world, stall, { type: 2, points: stall.vipLevel * 100 }, time);
    if (throws.chance() < 0.8) doTask(world, stall, 'sign', time + 60);
    // Counts down so that times rise: three shares come at +300, +500 and +700 seconds, after the
    // sign-in and before the purchases at +900.
    for (let shared = throws.between(0, 3); shared > 0; shared -= 1)
      doTask(world, stall, 'shareGoods', time + 900 - shared * 200);
    for (const [, place, days, hasGoods] of slotsBought.filter(([day]) => day === daysAgo)) {
      const slot = slotsOf(world, stall.zdid)[place];
      // Stock is shared by the stalls of a site, so a later stall may find a slot sold out.
      // `attempt` lets the history go on without that purchase.
      const bought = slot && attempt(() => buySlot(world, stall, slot, days, time + 900));
      // Drawn even when it is not used, so that the throws after it don't depend on whether the
      // purchase worked.
      const chosen = throws.pick(goods);
      if (hasGoods && bought && !(bought instanceof Refusal))
        bought.advert = { goods: chosen, picture: goodsPicture(chosen), start: time + 1200 };
    }
    for (const [, place, count] of giftsBought.filter(([day]) => day === daysAgo)) {
      const gift = giftsFor(world, stall.zdid)[place];
      if (gift) attempt(() => exchangeGift(world, stall, gift, count, time + 1500));
    }
  }
});

/** The adverts that stalls of a site show for their points. */
export const advertsForPoints = (world: World, zdid: number): Required<BoughtSlot>[] =>
  allStalls(world)
    .filter((stall) => stall.zdid === zdid && stall.ownerId)
    .flatMap((stall) => {
      // Has to come before the slots are read, because it fills them.
      beginPoints(world, stall);
      return boughtSlotsOf(world, stall).slots;
    })
    .filter((one): one is Required<BoughtSlot> => one.advert !== undefined && slotStatus(world, one) === 1);
