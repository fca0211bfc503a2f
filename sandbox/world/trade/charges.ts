import type { Fen } from '@/framework/api/records/money';
import type { FeeAmount, OrderFee } from '@/framework/api/records/order';
import type { OrderCreateLine, OrderFeeItem } from '@/framework/api/records/orderRequest';
import { ECreateOrderGoodsTag } from '@/framework/config/enums/goods';
import { findGoods, type Goods } from '../goods/goods';
import { findSku } from '../goods/skuLines';
import { toFen, unitPrice } from '../prices';
import type { Team } from '../teams';
import type { World } from '../World';

/** The price and fees for each piece of one colour and size. */
export interface GoodsCharge {
  goods: Goods;
  color: string;
  size: string;
  count: number;
  price: Fen;
  discount: Fen;
  /** The team's service fee, and the part of it that is due while its site waives the fee. */
  fullServiceFee: Fen;
  serviceFee: Fen;
  qcFee: Fen;
}

/** Sites that currently waive the dropship fee. */
const freeFeeSites = [52];

export const isFreeOfFee = (zdid: number): boolean => freeFeeSites.includes(zdid);

type LineRequest = Pick<OrderCreateLine, 'goodsID' | 'color' | 'size' | 'count' | 'tags'>;

/** Used both for the fees that the app requests and for placed orders. Undefined for unknown goods. */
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

/** The total for a site's goods and services. Stall discounts, postage, gifts and boxes are calculated separately. */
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
