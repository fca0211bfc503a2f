import type { Fen } from '../../../src/framework/api/records/money';
import type { OrderCreateLine } from '../../../src/framework/api/records/orderRequest';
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
  serviceFee: Fen;
  qcFee: Fen;
}

type Wish = Pick<OrderCreateLine, 'goodsID' | 'color' | 'size' | 'count' | 'tags'>;

/** The fees that the app asks for and the order that is placed are both counted here. Unknown goods cost nothing. */
export const chargeFor = (world: World, { record }: Team, wish: Wish): GoodsCharge | undefined => {
  const goods = findGoods(world, wish.goodsID);
  const { color = '', size = '', tags = '' } = wish;
  const count = Number(wish.count);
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
    serviceFee: record.serviceFee,
    qcFee: isChecked ? record.serviceCheckFee : 0,
  };
};

export const sumOf = (charges: readonly GoodsCharge[], field: 'price' | 'discount' | 'serviceFee' | 'qcFee'): Fen =>
  charges.reduce((sum, charge) => sum + charge[field] * charge.count, 0);
