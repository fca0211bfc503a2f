import type { Fen } from '@/framework/api/records/money';
import type { AfterSaleGoodsGroup } from '@/parts/order/AfterSaleGoodsGroup';
import { GOOD_TYPE_ALIAS } from '@/utils/order/orderStatus';

export interface FeeLine {
  name: string;
  money: Fen;
  /** Pieces. */
  count?: number;
}

const kinds = [
  { kind: GOOD_TYPE_ALIAS.good, name: '宝贝总价' },
  { kind: GOOD_TYPE_ALIAS.gift, name: '小礼品' },
  { kind: GOOD_TYPE_ALIAS.wrapper, name: '包装盒' },
];

/** The prices of the goods by kind, and the fees of a return. */
export const feeLines = (details: readonly AfterSaleGoodsGroup[], returnFee: Fen = 0, videoFee: Fen = 0): FeeLine[] => {
  const goods = kinds.map(({ kind, name }) => {
    const alike = details.filter(({ goodsTypeAlias }) => goodsTypeAlias === kind);
    const count = alike.reduce((sum, { ids }) => sum + ids.length, 0);
    return { name, count, money: alike.reduce((sum, { price, ids }) => sum + price * ids.length, 0) };
  });
  const fees: FeeLine[] = [
    { name: '退货费', money: returnFee },
    { name: '退货视频费', money: videoFee },
  ];
  return [...goods.filter(({ count }) => count > 0), ...fees.filter(({ money }) => money !== 0)];
};
