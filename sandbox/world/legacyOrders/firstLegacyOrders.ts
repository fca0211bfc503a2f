/*
 * Turns fixed lists of plots into the orders a buyer starts with. `firstLegacyOrders` picks the
 * list by the buyer's scenario and passes one row of throws through `write` for plot after plot. A
 * plot fixes statuses, amounts and times, while the throws choose goods, colours, sizes and
 * postage. The position in the list matters: it goes into the order's id, and the after-sale
 * stories find their orders by it.
 */
import type { LegacyOrderStatus } from '@/framework/api/records/legacyOrder';
import type { Account } from '../accounts';
import type { Throws } from '../dice';
import { goodsOfSite } from '../goods/goods';
import { toFen } from '../prices';
import { findTeam } from '../teams';
import { boxesOf, giftsOf } from '../trade/teamOffers';
import type { World } from '../World';
import { lineStatus, type LegacyLine, type LegacyOrder } from './LegacyOrder';

const HOUR = 3600;
const DAY = 24 * HOUR;
const FIRST_ID = 230410001;

interface Plot {
  status: LegacyOrderStatus;
  /** Each line's number of pieces and its status. */
  goods: [amount: number, status: number][];
  /**
   * All pieces go on one line. With 0 or nothing here the order gets no gift line.
   */
  gifts?: number;
  hasBox?: boolean;
  /** Seconds since it left. */
  left?: number;
  hasNoTeam?: boolean;
  /** Its team must agree before anything is returned. */
  isAsking?: boolean;
}

const { unpaid, toFetch, fetching, fetched, outOfStock, exchanging, sent, received, cancelled } = lineStatus;

/** One order for every state of an older order; `beginLegacyAfterSale` adds the refunds and returns. */
const plots: readonly Plot[] = [
  { status: 'WAIT_USER_PAY', goods: [[2, unpaid]] },
  {
    status: 'WAIT_USER_PAY',
    goods: [1, 2, 1, 1, 3].map((amount) => [amount, unpaid]),
    gifts: 2,
  },
  {
    status: 'WAIT_SEND',
    goods: [
      [3, toFetch],
      [1, toFetch],
    ],
  },
  {
    status: 'WAIT_SEND',
    goods: [
      [2, fetching],
      [1, fetched],
      [1, outOfStock],
      [1, exchanging],
    ],
    gifts: 1,
    hasBox: true,
  },
  {
    status: 'SENDING',
    goods: [
      [2, sent],
      [1, sent],
    ],
    gifts: 1,
    hasBox: true,
    left: 26 * HOUR,
  },
  { status: 'SENDING', goods: [[1, sent]], left: 2 * HOUR, isAsking: true },
  // These four have a refund or return in progress.
  {
    status: 'WAIT_SEND',
    goods: [
      [1, toFetch],
      [2, toFetch],
    ],
  },
  { status: 'WAIT_SEND', goods: [[1, toFetch]] },
  {
    status: 'SENDING',
    goods: [
      [1, sent],
      [1, sent],
      [1, sent],
      [2, sent],
    ],
    left: 40 * HOUR,
    isAsking: true,
  },
  { status: 'SENDING', goods: [[2, sent]], left: 50 * HOUR },
  {
    status: 'CLOSED',
    goods: [
      [1, cancelled],
      [1, cancelled],
    ],
  },
  ...Array.from({ length: 12 }, (_, index): Plot => ({
    status: 'SUCCESS',
    goods: Array.from({ length: 1 + (index % 4) }, () => [1 + (index % 3), received]),
    gifts: index % 2,
    left: (12 + index * 3) * DAY,
    hasNoTeam: index === 11,
  })),
];

/** The buyer with the most orders has several pages of them. */
const many: readonly Plot[] = Array.from({ length: 40 }, (_, index) => ({
  status: 'SUCCESS',
  goods: [[1 + (index % 5), received]],
  left: (10 + index * 2) * DAY,
}));

/**
 * Other scenarios get no older orders. The stories in `legacyAfterSale` name orders 6 to 9 of
 * `buyer-full` by their index in this list. A plot inserted above them would shift them, so that
 * the refund meant for order 7 would land on the plot that was number 6.
 */
const stories: Record<string, readonly Plot[]> = { 'buyer-full': plots, 'buyer-long': many };

const SITE = 42;
/** Dropship teams. */
const ASKING = 421;
/**
 * Takes the orders without `isAsking`. `returnPermission` lists team 421, but neither this team
 * nor site 42, so returns to it start without a review.
 */
const OTHER = 422;

const write = (world: World, buyer: Account, plot: Plot, place: number, throws: Throws): LegacyOrder => {
  // Ids fall as the place rises, which fits the latest-first order. For a buyer with id 7, place 0
  // gets 230480001 and place 2 gets 230479927. The longest list has 40 plots, so ids go down by at
  // most 39 * 37 = 1443 and stay clear of the next block, 10000 lower.
  const id = String(FIRST_ID + (buyer.id % 100) * 10000 - place * 37);
  const team = findTeam(world, plot.isAsking ? ASKING : OTHER);
  const shelf = goodsOfSite(world, SITE);
  const lines = plot.goods.map(([amount, status]): Omit<LegacyLine, 'id'> => {
    const goods = throws.pick(shelf);
    const ware = { kind: 'goods', goods, color: throws.pick(goods.colours), size: throws.pick(goods.sizes) } as const;
    return { ware, price: toFen(goods.pricePifa), amount, status };
  });
  // Gifts and boxes wait for the last of the goods.
  const status = plot.status === 'WAIT_SEND' ? fetched : (plot.goods[0]?.[1] ?? unpaid);
  // Gives one line or none, as only the first gift or box that the team offers is used. Without a
  // team, an offer or an amount the list is empty, so the caller can spread it either way.
  const extra = (kind: 'gift' | 'wrap', amount: number): Omit<LegacyLine, 'id'>[] => {
    const [product] = team ? (kind === 'gift' ? giftsOf : boxesOf)(team) : [];
    if (!product || amount === 0) return [];
    return [{ ware: { kind, name: product.name, picture: product.img }, price: product.fee, amount, status }];
  };
  const now = world.clock.now();
  // 0 means that the order hasn't left, and then `expressNo` is empty and `receiptDue` is 0 too.
  // An order that left 26 hours ago is due in 240 - 26 = 214 hours.
  const shipped = plot.left === undefined ? 0 : now - plot.left;
  return {
    id,
    buyer,
    zdid: SITE,
    team: plot.hasNoTeam ? undefined : team,
    status: plot.status,
    lines: [...lines, ...extra('gift', plot.gifts ?? 0), ...extra('wrap', plot.hasBox ? 1 : 0)].map((line, index) => ({
      ...line,
      id: `${id}${String(index + 1).padStart(2, '0')}`,
    })),
    serviceFee: team?.record.serviceFee ?? 0,
    checkFee: team?.record.serviceCheckFee ?? 0,
    postage: throws.between(8, 15) * 100,
    takesGiftsBack: place % 2 === 0,
    expressNo: shipped ? `75${id}${String(place).padStart(2, '0')}` : '',
    shipped,
    receiptDue: shipped && shipped + 10 * DAY,
    isDelayed: false,
  };
};

/** A buyer's orders in the earlier order system, the latest first. */
export const firstLegacyOrders = (world: World, buyer: Account): LegacyOrder[] => {
  const throws = world.dice.row('legacy orders', buyer.id);
  return (stories[buyer.scenario] ?? []).map((plot, index) => write(world, buyer, plot, index, throws));
};
