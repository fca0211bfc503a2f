import type { LegacyRefundFee, LegacyRefundReturnDetail } from '@/framework/api/records/legacyOrder';
import type { Fen } from '@/framework/api/records/money';
import { toFen } from '@/utils/money/fen';
import type { FeeLine } from '@/screens/order/afterSale/parts/feeLines';
import { isGift, isWrap, piecesOf, type LegacyLine } from '../legacyLines';

export interface RefundSum {
  rows: readonly FeeLine[];
  total: Fen;
}

const SERVICE = '代发服务费';
const CHECK = '质检费';

const countedRows = (item: LegacyRefundFee['item'], [goods, gifts, wraps]: readonly number[]): FeeLine[] =>
  [
    { name: '宝贝总价', count: goods, money: toFen(item.goods_fee?.price) },
    { name: '小礼品', count: gifts, money: toFen(item.gift_fee?.price) },
    { name: '包装盒', count: wraps, money: toFen(item.wrap_fee?.price) },
  ].filter(({ count }) => count);

/** The refund for chosen lines: the server's sums with the chosen numbers of pieces. */
export const sumOfChoice = ({ total, item }: LegacyRefundFee, lines: readonly LegacyLine[]): RefundSum => {
  const goods = lines.filter((line) => !isGift(line) && !isWrap(line));
  const counts = [goods, lines.filter(isGift), lines.filter(isWrap)].map(piecesOf);
  const [service, check, postage, platform] = [item.send_fee, item.check_fee, item.express_fee, item.service_fee].map(
    (fee) => toFen(fee?.price),
  ) as [Fen, Fen, Fen, Fen];
  const name = [service !== 0 && SERVICE, check !== 0 && CHECK].filter(Boolean).join('+');
  const fees: FeeLine[] = [
    { name, money: service + check },
    { name: '运费', money: postage },
    { name: '平台服务费', money: platform },
  ];
  return { rows: [...countedRows(item, counts), ...fees.filter(({ money }) => money !== 0)], total: toFen(total) };
};

/** The refund of an application. It always lists the postage, even if that is 0. */
export const sumOfApplication = ({ refund_info: info, list, gift_or_wrap }: LegacyRefundReturnDetail): RefundSum => {
  const gifts = gift_or_wrap.filter(({ order_type }) => order_type === 'gift');
  const wraps = gift_or_wrap.filter(({ order_type }) => order_type !== 'gift');
  const goods: FeeLine[] = [
    { name: '宝贝总价', count: piecesOf(list), money: toFen(info?.goods_total_amount) },
    { name: '小礼品', count: piecesOf(gifts), money: toFen(info?.gift_total_amount) },
    { name: '包装盒', count: piecesOf(wraps), money: toFen(info?.wrap_total_amount) },
  ];
  const team = toFen(info?.send_fee) + toFen(info?.check_fee);
  const platform = toFen(info?.service_fee);
  return {
    rows: [
      ...goods.filter(({ count }) => count),
      ...(team === 0 ? [] : [{ name: `${SERVICE}+${CHECK}`, money: team }]),
      { name: '运费', money: toFen(info?.express_fee) },
      ...(platform === 0 ? [] : [{ name: '平台服务费', money: platform }]),
    ],
    total: toFen(info?.total_price),
  };
};
