/*
 * Turns one site's request into a saved, unpaid order with a single parcel. placeOrder finds the
 * team, prices the goods through chargeFor, checks them and the delivery, then builds the pieces,
 * saves the order and starts its payment timer. All refusals come before the first nextId call, so
 * a refused request saves nothing and uses up no id here.
 */
import type { OrderCreateItem, OrderCreateLine } from '@/framework/api/records/orderRequest';
import type { TeamProduct } from '@/framework/api/records/team';
import { EOrderPlaceType, ETeamsTagType } from '@/framework/config/enums/orders';
import {
  APPLY_STATUS,
  GOOD_TYPE_ALIAS,
  ORDER_STATUS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
} from '@/framework/config/enums/orderStatus';
import type { Account } from '../accounts';
import { timeText } from '../Clock';
import { refuse } from '../refuse';
import { siteNotice } from '../siteNotices';
import { findTeam, type Team } from '../teams';
import type { World } from '../World';
import { chargeFor, type GoodsCharge } from './charges';
import type { Order, Parcel, Piece, Ware } from './Order';
import { nextId, savedOrders } from './savedOrders';
import { orderPlace } from './orderPlace';
import { expireUnpaid } from './payOrder';
import { boxesOf, findCourier, giftsOf, postageOf } from './teamOffers';

/** How long an order waits for its payment. */
const PAY_TIME = 1800;
const DAY = 86400;

/**
 * The defaults describe a piece without charges or applications. fees is spread last, so whatever
 * it holds replaces them.
 */
const toPiece = (world: World, ware: Ware, fees: Partial<Piece>): Piece => ({
  id: nextId(world),
  ware,
  price: 0,
  discount: 0,
  serviceFee: 0,
  qcFee: 0,
  status: PACKAGE_GOOD_STATUS.pending,
  predictHasTime: 0,
  remark: '',
  fetched: 0,
  applyId: '0',
  applyStatus: APPLY_STATUS.none,
  ...fees,
});

const goodsPieces = (world: World, charge: GoodsCharge): Piece[] => {
  // fullServiceFee is taken out so that it doesn't end up on the piece. What remains in fees is
  // price, discount, serviceFee and qcFee, each for a single piece.
  const { goods, color, size, count, fullServiceFee: _full, ...fees } = charge;
  // One piece per unit: a count of 3 gives three pieces with their own ids, so that each can be
  // refunded or returned separately.
  return Array.from({ length: count }, () => toPiece(world, { kind: GOOD_TYPE_ALIAS.good, goods, color, size }, fees));
};

const teamPieces = (world: World, offers: readonly TeamProduct[], line: OrderCreateLine): Piece[] => {
  const product = offers.find(({ id }) => String(id) === String(line.goodsID));
  // Goods are left to goodsPieces, and a gift or box that isn't among the team's offers adds no
  // piece.
  if (!product || line.goodsTypeAlias === GOOD_TYPE_ALIAS.good) return [];
  const ware: Ware = { kind: line.goodsTypeAlias, product };
  return Array.from({ length: Number(line.count) }, () => toPiece(world, ware, { price: product.fee }));
};

const check = (world: World, { siteID }: OrderCreateItem, team: Team, charges: GoodsCharge[]): void => {
  const notice = siteNotice(world, siteID);
  // A notice alone doesn't stop an order, only one that has isSubmitOrder unset.
  if (notice && !notice.isSubmitOrder) refuse(notice.msg);
  // The team was found by its own id, so this ensures that it belongs to the site being ordered
  // from.
  if (team.zdid !== siteID) refuse('代发团队不存在');
  // charges covers goods only, so a request with just gifts or boxes is refused.
  if (charges.length === 0) refuse('订单没有商品');
  for (const { goods } of charges) {
    const { itemNo, isOnSale, stall } = goods;
    if (!isOnSale) refuse(`${itemNo} 已下架`);
    if (stall.dropship.isOutOfService) refuse(`${stall.shopName} 休业中`);
    if (!team.markets.includes(stall.market.id)) refuse(`${team.record.serviceName} 不到 ${stall.market.name} 拿货`);
  }
};

/**
 * The values of a parcel that hasn't been shipped, refunded or returned.
 */
const withoutStates: Pick<
  Parcel,
  | 'refundedDifference'
  | 'returnFee'
  | 'returnVideoFee'
  | 'expressNo'
  | 'expressCompany'
  | 'shipped'
  | 'autoReceiptTime'
  | 'receiptTime'
> = {
  refundedDifference: 0,
  returnFee: 0,
  returnVideoFee: 0,
  expressNo: '',
  expressCompany: '',
  shipped: 0,
  autoReceiptTime: 0,
  receiptTime: 0,
};

/** Places one site's order. */
export const placeOrder = (world: World, buyer: Account, request: OrderCreateItem): Order => {
  const team = findTeam(world, request.serviceTeamID) ?? refuse('代发团队不存在');
  // One line that chargeFor can't price, because of an unknown colour or size or a count below 1,
  // refuses the whole order.
  const charges = request.detail
    .filter(({ goodsTypeAlias }) => goodsTypeAlias === GOOD_TYPE_ALIAS.good)
    .map((line) => chargeFor(world, team, line) ?? refuse('商品或颜色尺码不存在'));
  check(world, request, team, charges);

  const isPickUp = request.type === EOrderPlaceType.PICKUP;
  const courier = findCourier(
    team,
    request.expressID,
    charges.map(({ goods }) => goods),
    isPickUp,
  );
  // After this line courier can be undefined only for pickup, hence the fallbacks for the company
  // name and the postage below.
  if (!courier && !isPickUp) refuse('请选择配送方式');
  if (isPickUp && !team.record.tag.split(',').includes(ETeamsTagType.SUPPORTPICKUP)) refuse('代发团队暂不支持自提');
  const now = world.clock.now();
  // Also used in the order's code, after the date without hyphens: id 9000001 gives a code that
  // ends in -9000001.
  const id = nextId(world);
  const offers = [...giftsOf(team), ...boxesOf(team)];
  const { province = '', city = '', district = '', receiver = '', receiverMobile = '', receiveAddress = '' } = request;
  const order: Order = {
    id,
    code: `${timeText(now).slice(0, 10).replaceAll('-', '')}-${id}`,
    outOrderId: '',
    buyer,
    zdid: team.zdid,
    team,
    status: ORDER_STATUS.unpaid,
    type: request.type,
    source: request.source,
    sendType: Number(request.sendType),
    expressCompanyName: courier?.expressName ?? '',
    province,
    city,
    district,
    receiver,
    receiverMobile,
    receiveAddress,
    provinceCityDistrict: orderPlace(district).provinceCityDistrict ?? '',
    sender: request.sender ?? '',
    senderMobile: request.senderMobile ?? '',
    description: request.description,
    createTime: now,
    payTime: 0,
    payExpireTime: now + PAY_TIME,
    latestDeliveryTime: now + 2 * DAY,
    transferred: 0,
    tradeId: '',
    remark: { text: '', time: 0, isRead: true },
    parcels: [
      {
        ...withoutStates,
        id: nextId(world),
        index: 1,
        status: PACKAGE_STATUS.unpaid,
        pieces: [
          ...charges.flatMap((charge) => goodsPieces(world, charge)),
          ...request.detail.flatMap((line) => teamPieces(world, offers, line)),
        ],
        postage: courier && !isPickUp ? postageOf(world, courier, province) : 0,
        videoFee: request.requireVideo ? team.record.deliveryVideoFee : 0,
      },
    ],
  };
  // The newest goes first. ordersOf sorts by createTime with a stable sort, so of two orders
  // created at the same time the later one stays on top.
  savedOrders(world).unshift(order);
  // Needs the finished order, since the delay is payExpireTime minus createTime, here 1800
  // seconds.
  expireUnpaid(world, order);
  return order;
};
