/*
 * Creates the stalls that a world starts with, site by site. What should be spread evenly, such as
 * kinds, trades, markets and hot categories, follows a stall's number or takes turns; the rest is
 * drawn from the dice row of that stall. Turns and the running count of opened stalls depend on
 * the order of creation, so the sites and stalls have to be walked in sequence. A finished stall
 * may finally be replaced by its wild variant.
 */
import type { GoodsCategory, TopCategory } from '../goods/categories';
import { timeText } from '../Clock';
import type { Throws } from '../dice';
import { marketsOf } from './markets';
import { PAUSED, SUPPLY_CHAIN, TAVO_TEAM } from './services';
import { specialNameOf } from './shelves';
import { sites } from '../sites';
import { hotCategoriesOf, tradesOf } from './specialities';
import { stallName } from './stallNames';
import type { Stall } from './stalls';
import type { World } from '../World';
import { isWild } from '../wild/wildness';
import { wildStall } from '../wild/wildStall';

const DAY = 86400;
const COUNTS: Record<number, number> = { 42: 150, 48: 80, 52: 80 };
/**
 * One full round of `kindOf`; with fewer, a site could lack a kind.
 */
const COUNT_ELSEWHERE = 20;
const CROSS_SITE_STALLS = 3;

/** Cycles through a list, with a separate position for each key. */
const createTurns = () => {
  const places = new Map<string, number>();
  return <Item>(key: string, items: readonly Item[]): Item => {
    // A new key starts at the first item, and the remainder leads back to it after the last. The
    // list mustn't be empty, since the cast would hide an undefined.
    const place = places.get(key) ?? 0;
    places.set(key, place + 1);
    return items[place % items.length] as Item;
  };
};
type Turn = ReturnType<typeof createTurns>;

/** Distributes the kinds over every twenty stalls, so that each site has some of every kind. */
const kindOf = (n: number) => {
  // 7 and 20 share no divisor, so twenty numbers in a row give each share once. Flagships are 3, 6
  // and 20, gold are 9 and 12, and 17 is paused; then it repeats from 23.
  const share = (n * 7) % 20;
  return { isFlagship: share < 3, isGold: share === 3 || share === 4, isPaused: share === 19 };
};

/** One of the site's hot categories where the trade has any, and what else the stall sells. */
const categoriesOf = (trade: TopCategory, hot: GoodsCategory[], turn: Turn, key: string, throws: Throws) => {
  const hotHere = hot.filter(({ top }) => top === trade);
  const others = trade.groups.map(({ leaves }) => throws.pick(leaves));
  // The hot category stands first, followed by up to two others. The set drops one that was drawn
  // a second time.
  return [...new Set(hotHere.length > 0 ? [turn(key, hotHere), ...others.slice(0, 2)] : others)];
};

const placeOf = (zdid: number, trade: TopCategory, turn: Turn, key: string, throws: Throws) => {
  const markets = marketsOf(zdid);
  // A market that names no trades suits any. If none fits, the next line falls back to all markets
  // of the site.
  const fitting = markets.filter(({ trades }) => trades?.includes(trade.name) ?? true);
  const market = turn(key, fitting.length > 0 ? fitting : markets);
  const floor = throws.pick(market.floors);
  // Letter, floor and two digits: B, 3F and 27 make B327. It reads one character of the floor's
  // name, which suffices for up to nine floors.
  const number = `${throws.pick(['', 'A', 'B', 'C'])}${floor.name.slice(0, 1)}${throws.between(10, 99)}`;
  return { market, floor, dangkouNo: zdid === 48 && throws.chance() < 0.1 ? 'N档' : number };
};

const servicesOf = (throws: Throws, isSupplyChain: boolean, isPaused: boolean): number[] => {
  // Two to four of the first group, and exactly one of 5, 6 and 7, where 5 comes up three times in
  // five.
  const services = new Set([...throws.some([1, 2, 3, 4, 9, 12], throws.between(2, 4)), throws.pick([5, 5, 5, 6, 7])]);
  if (isSupplyChain) services.add(SUPPLY_CHAIN);
  if (isPaused) services.add(PAUSED);
  if (throws.chance() < 0.3) services.add(TAVO_TEAM);
  // The comparison is needed because the default sort goes by text and would put 12 before 2.
  return [...services].toSorted((one, other) => one - other);
};

const closureFrom = (begin: number, throws: Throws): Stall['closure'] => ({
  reason: throws.pick(['档口装修', '工厂盘点', '店主休假', '设备检修']),
  begin: timeText(begin).slice(0, 10),
  end: timeText(begin + throws.between(4, 12) * DAY).slice(0, 10),
});

const closureOf = (now: number, isPaused: boolean, throws: Throws): Stall['closure'] => {
  // Began two days ago and lasts at least four, so a paused stall is still closed when the world
  // starts. About one in 25 of the others announces a closure five days ahead.
  if (isPaused) return closureFrom(now - 2 * DAY, throws);
  return throws.chance() < 0.04 ? closureFrom(now + 5 * DAY, throws) : undefined;
};

/** Every stall of the platform, as the world begins. */
export const openStalls = (world: World): Stall[] => {
  const now = world.clock.now();
  let opened = 0;
  return sites.flatMap(({ zdid, zd_name }, place) => {
    // New for each site, so that every site begins with its own first trade.
    const turn = createTurns();
    const trades = tradesOf(zdid);
    const hot = hotCategoriesOf(zdid);
    // The last site wraps round to the first: 598 has 42 as its neighbour.
    const neighbour = sites[(place + 1) % sites.length]?.zdid ?? zdid;
    return Array.from({ length: COUNTS[zdid] ?? COUNT_ELSEWHERE }, (_, index): Stall => {
      const n = index + 1;
      // Leaves room for 999 stalls per site, shared with those that open later. The first at site
      // 42 is 42001.
      const sid = zdid * 1000 + n;
      const throws = world.dice.row('stall', sid);
      const { isFlagship, isGold, isPaused } = kindOf(n);
      // Counted separately for flagship stalls, so that they cover every trade as well.
      const rank = isFlagship ? 'flagship' : 'common';
      const trade = turn(rank, trades);
      // Rank and trade are part of the key, so the stalls of one trade take turns among its
      // markets independently of other trades.
      const { market, floor, dangkouNo } = placeOf(zdid, trade, turn, `market ${rank} ${trade.id}`, throws);
      opened += 1;
      // Squaring the chance for `sold` makes small numbers common: a draw of 0.5 gives 5000, not
      // 10000. At site 48, three of every eight stalls belong to the supply chain, beginning with
      // 1, 2 and 8.
      const stall: Stall = {
        sid,
        zdid,
        shopName: specialNameOf(sid) ?? stallName(trade.name, opened, throws),
        market,
        floor,
        dangkouNo,
        address: `${zd_name}市${market.name}${floor.name}${dangkouNo}`,
        trade,
        mainCategories: categoriesOf(trade, hot, turn, `category ${rank} ${trade.id}`, throws),
        vipLevel: isFlagship ? throws.between(2, 4) : throws.pick([0, 0, 0, 0, 1, 1, 2, 3]),
        isFlagship,
        isGold,
        isRed: throws.chance() < 0.1,
        renqi: throws.pick([0, 0, 0, 1, 10]),
        sold: Math.floor(throws.chance() ** 2 * 20000),
        services: servicesOf(throws, zdid === 48 && n % 8 < 3, isPaused),
        created: now - throws.between(20, 3200) * DAY,
        // No landline number begins with 0 after its area code, so these belong to nobody.
        phone: `020-0${throws.between(1000000, 9999999)}`,
        qq: String(throws.between(10000000, 99999999)),
        wechat: `dk${sid}`,
        wangwang: `tavo_${sid}`,
        notice: throws.pick(['', '新款每天上午十点更新，支持一件起批。', '满30件包邮，质量问题包换。<br>周日休息。']),
        closure: closureOf(now, isPaused, throws),
        isItemShow: true,
        discount: throws.pick([0, 0, 0, 0, 1, 1, 2, 3]),
        hasPostageDiscount: throws.chance() < 0.2,
        alsoSoldAt: n <= CROSS_SITE_STALLS ? [neighbour] : [],
        dropship: { isExists: throws.chance() < 0.95, isOutOfService: isPaused },
        returnableRate: throws.between(60, 98),
        isWild: false,
      };
      return isWild(world, n) ? wildStall(world, stall) : stall;
    });
  });
};
