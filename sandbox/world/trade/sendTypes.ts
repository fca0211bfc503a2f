import type { SendTypeItem } from '@/framework/api/records/team';
import { OrderSendType } from '@/framework/config/enums/orders';

const { sendTypeLackFirst, sendTypeHasFirst, sendTypeLackNot, sendToday, sendTomorrow, sendAfterTomorrow } =
  OrderSendType;

const rows: [val: number, title: string, answer: string][] = [
  [sendTypeLackFirst, '缺货先发', '有一件缺货时，其余商品先发出，缺货商品到货后另行处理。'],
  [sendTypeHasFirst, '有货先发', '先拿到的商品先发出，余下的到货后补发。'],
  [sendTypeLackNot, '配齐再发', '所有商品拿齐后一起发出。'],
  [sendToday, '今日发出', '下单时间 ${createTime}，预计 ${planSendDate} 前发出，未拿到的商品自动退款。'],
  [sendTomorrow, '明日发出', '下单时间 ${createTime}，预计 ${planSendDate} 前发出，未拿到的商品自动退款。'],
  [sendAfterTomorrow, '后天发出', '下单时间 ${createTime}，预计 ${planSendDate} 前发出，未拿到的商品自动退款。'],
];

/** The shipping options: what happens if goods are missing, or the latest day. */
export const sendTypes: readonly SendTypeItem[] = rows.map(([val, title, answer]) => ({
  val,
  question: `什么是“${title}”？`,
  answer,
}));

const byDay: readonly number[] = [sendToday, sendTomorrow, sendAfterTomorrow];

/** For a single piece the buyer chooses the latest day, for several what happens if some are missing. */
export const sendTypesFor = (pieces: number): SendTypeItem[] =>
  sendTypes.filter(({ val }) => byDay.includes(val) === (pieces === 1));
