import type { Fen } from '../../../src/framework/api/records/money';
import type { FeeAmount, OrderFee } from '../../../src/framework/api/records/order';
import type { OrderCreateLine, OrderFeeItem } from '../../../src/framework/api/records/orderRequest';
import { ECreateOrderGoodsTag } from '../../../src/framework/config/enums/goods';
import { findGoods, type Goods } from '../goods/goods';
import { findSku } from '../goods/skuLines';
import { toFen, unitPrice } from '../prices';
import type { Team } from '../teams';
import type { World } from '../World';

/** What goods of one colour and size cost, each piece, in an order. */
export interface GoodsCharge {
  goods: Goods;
  color: string;
  size: string;
  count: number;
  price: Fen;
  discount: Fen;
  /** What the team takes, and what of it is due while its site waives the fee. */
  fullServiceFee: Fen;
  serviceFee: Fen;
  qcFee: Fen;
}

/** Where the dropship fee is waived for now. */
const freeFeeSites = [52];

export const isFreeOfFee = (zdid: number): boolean => freeFeeSites.includes(zdid);

type LineRequest = Pick<OrderCreateLine, 'goodsID' | 'color' | 'size' | 'count' | 'tags'>;

/** The fees that the app asks for and the order that is placed are both counted here. Unknown goods cost nothing. */
export const chargeFor = (world: World, { zdid, record }: Team, request: LineRequest): GoodsCharge | undefined => {
  const goods = findGoods(world, request.goodsID);
  const { color = '', size = '', tags = '' } = request;
  const count = Number(request.count);
  const sku = goods && findSku(world, goods, color, size);
  if (!sku || !Number.isInteger(count) || count < 1) return undefined;
  const isChecked = tags.split(',').includes(ECreateOrderGoodsTag.CheckQuality);
  return {
    goods,
    color,
    size,
    count,
    price: unitPrice(sku, count),
    discount: toFen(goods.stall.discount),
    fullServiceFee: record.serviceFee,
    serviceFee: isFreeOfFee(zdid) ? 0 : record.serviceFee,
    qcFee: isChecked ? record.serviceCheckFee : 0,
  };
};

const sumOf = (charges: readonly GoodsCharge[], field: 'price' | 'fullServiceFee' | 'serviceFee' | 'qcFee'): Fen =>
  charges.reduce((sum, charge) => sum + charge[field] * charge.count, 0);

const same = (money: Fen): FeeAmount => ({ original: money, discount: money });

/** What a site's goods and services come to. Stall discounts, postage, gifts and boxes are counted apart. */
export const feeFor = (world: World, team: Team, { siteID, detail }: OrderFeeItem): OrderFee => {
  const charges = detail.flatMap((request) => chargeFor(world, team, request) ?? []);
  const goods = sumOf(charges, 'price');
  const checks = sumOf(charges, 'qcFee');
  const service = { original: sumOf(charges, 'fullServiceFee'), discount: sumOf(charges, 'serviceFee') };
  const isVideoOrdered = detail.every(({ tags }) => tags.split(',').includes(ECreateOrderGoodsTag.VideoInDetail));
  const video = isVideoOrdered ? team.record.deliveryVideoFee : 0;
  const others = goods + checks + video;
  return {
    siteID,
    goodsTotal: same(goods),
    qcFee: same(checks),
    daifaServiceFee: service,
    videoFee: same(video),
    total: { original: others + service.original, discount: others + service.discount },
  };
};
