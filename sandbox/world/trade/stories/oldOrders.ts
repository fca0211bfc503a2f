/*
 * Builds orders that look as if they had been placed some time ago, from a short plot and a turn
 * number. Goods come from the plot or are chosen from the stalls that serve the site, and the
 * request then goes through the ordinary placeOrder. Creation time, place and delivery deadline
 * are overwritten afterwards, and only then does the plot's tell carry the order on to a later
 * state. The turn takes the place of dice: it selects the receiver, stall, size and courier.
 */
import type { OrderCreateItem } from '@/framework/api/records/orderRequest';
import { EGoodsTag } from '@/framework/config/enums/goods';
import { EOrderPlaceType, OrderSendType } from '@/framework/config/enums/orders';
import type { Account } from '../../accounts';
import { findGoods, firstGoodsOf, type Goods } from '../../goods/goods';
import { isOutOfStock } from '../../goods/outOfStock';
import { skuLines } from '../../goods/skuLines';
import { goodsCountOf } from '../../stalls/shelves';
import { attempt, Refusal } from '../../refuse';
import { allStalls, type Stall } from '../../stalls/stalls';
import { teamsFor } from '../../teams';
import { areaOf, type World } from '../../World';
import type { Order } from '../Order';
import { orderPlace } from '../orderPlace';
import { placeOrder } from '../placeOrder';
import { boxesOf, couriersOf, giftsOf } from '../teamOffers';

/**
 * Taken in rotation, so turn 5 uses the second entry. The third value stays out of the request: it
 * goes to orderPlace, whose result is laid over the finished order.
 */
const receivers = [
  ['林晓雯', '13800000101', '330110', '五常街道联胜路18号3幢602'],
  ['许安然', '13800000102', '440307', '坂田街道五和大道南2号万科星火C座1107'],
  [
    '欧阳司徒婉清（转交二楼前台）',
    '13800000103',
    '150723',
    '大杨树镇东兴街道办事处向阳社区工农路南段128号盛世华庭小区二期16号楼3单元1802室（请放丰巢柜）',
  ],
  ['陈默', '13800000104', '510107', '玉林街道芳草街42号'],
] as const;

/**
 * Says nothing about stock. Callers check each colour and size with isOutOfStock as well.
 */
export const isOrderable = ({ isOnSale, tags, stall: { dropship } }: Goods): boolean =>
  isOnSale && dropship.isExists && !dropship.isOutOfService && !tags.includes(EGoodsTag.PRESELL);

/** A site's stalls that a team serves. Goods are only created for those that get orders. */
const servedStalls = areaOf((world: World, zdid: number) =>
  allStalls(world).filter(
    ({ sid, dropship, ...stall }) =>
      stall.zdid === zdid && dropship.isExists && !dropship.isOutOfService && goodsCountOf(sid) > 0,
  ),
);

const orderableGoods = areaOf((world: World, stall: Stall) => firstGoodsOf(world, stall).filter(isOrderable));

export interface Scene {
  world: World;
  order: Order;
  now: number;
}

/**
 * lines and each matter only without detail, while zdid also decides which teams are considered.
 */
export interface Plot {
  zdid?: number;
  /** The number of different colours and sizes. */
  lines?: number;
  each?: number;
  hasGifts?: boolean;
  isPickUp?: boolean;
  /** Given if the order needs certain goods, not just those of the site's first stalls. */
  detail?: OrderCreateItem['detail'];
  /** Seconds since it was placed. */
  age: number;
  /**
   * Runs last, on an order that is already backdated, and not at all if none was placed.
   */
  tell?: (scene: Scene) => void;
}

/**
 * May return fewer lines than asked for, or none. Without served stalls the index becomes NaN,
 * every lookup gives undefined and the result is empty.
 */
const linesOf = (world: World, { zdid = 42, lines = 1, each = 1 }: Plot, turn: number): OrderCreateItem['detail'] => {
  const stalls = servedStalls(world, zdid);
  const first = turn % stalls.length;
  const near = stalls.filter(({ market }) => market === stalls[first]?.market);
  const start = near.findIndex((stall) => stall === stalls[first]);
  // Takes two goods from a stall before moving to the next one in the same market, wrapping at the
  // end. With three lines, indexes 0 and 1 use the starting stall and index 2 the first goods of
  // its neighbour.
  return Array.from({ length: lines }).flatMap((_, index) => {
    const stall = near[(start + Math.floor(index / 2)) % near.length];
    const goods = stall && orderableGoods(world, stall)[index % 2];
    // Turn 5 needs a third line in stock; if there are only two, this line is dropped.
    const sku = goods && skuLines(world, goods).filter((line) => !isOutOfStock(world, goods, line))[turn % 3];
    if (!sku) return [];
    const { color, size } = sku;
    return [{ goodsTypeAlias: 'Goods' as const, goodsID: goods.gid, tags: '10', color, size, count: each }];
  });
};

/** Places an order as the app would have done, and backdates it. */
export const placeOldOrder = (world: World, buyer: Account, plot: Plot, turn: number): Order | undefined => {
  const { zdid = 42, age, isPickUp = false, hasGifts = false } = plot;
  const goods = plot.detail ?? linesOf(world, plot, turn);
  const market = findGoods(world, goods[0]?.goodsID)?.stall.market.id;
  const teams = teamsFor(world, zdid, market ? [market] : []);
  const team = isPickUp ? teams.find(({ record }) => record.tag === '3') : teams[0];
  const [receiver, receiverMobile, district, receiveAddress] = receivers[turn % receivers.length] ?? receivers[0];
  // Also covers a pick-up plot when no team has tag 3.
  if (!team || goods.length === 0) return undefined;
  const extras = hasGifts
    ? [
        { goodsTypeAlias: 'Gift' as const, goodsID: giftsOf(team)[0]?.id ?? 0, count: 2 },
        { goodsTypeAlias: 'Box' as const, goodsID: boxesOf(team)[0]?.id ?? 0, count: 1 },
      ]
    : [];
  const request: OrderCreateItem = {
    serviceTeamID: team.record.id,
    siteID: zdid,
    province: '440000',
    receiver,
    receiverMobile,
    receiveAddress,
    sender: buyer.nick,
    senderMobile: buyer.tel,
    sendType: OrderSendType.sendTypeHasFirst,
    expressID: couriersOf(team)[turn % 3]?.id ?? 0,
    description: hasGifts ? '请检查线头，谢谢' : '',
    source: '2',
    type: isPickUp ? EOrderPlaceType.PICKUP : EOrderPlaceType.MANUAL,
    requireVideo: hasGifts,
    detail: [...goods, ...extras],
  };
  // A refusal becomes a missing order, so one bad plot doesn't stop the caller's series.
  const order = attempt(() => placeOrder(world, buyer, request));
  if (order instanceof Refusal) return undefined;
  const now = world.clock.now();
  const createTime = now - age;
  // Must precede tell, which should see the backdated time. With an age of three days the deadline
  // already lies one day in the past.
  Object.assign(order, { createTime, ...orderPlace(district), latestDeliveryTime: createTime + 2 * 86400 });
  plot.tell?.({ world, order, now });
  return order;
};
