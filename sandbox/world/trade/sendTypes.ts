import type { SendTypeItem } from '../../../src/framework/api/records/team';
import { OrderSendType } from '../../../src/framework/config/enums/orders';

const type = (val: OrderSendType, title: string, answer: string): SendTypeItem => ({
  val,
  question: `什么是“${title}”？`,
  answer,
});

/** When a package leaves while some of its goods are missing. */
const ofSeveral = [
  type(OrderSendType.sendTypeLackNot, '配齐再发', '所有商品拿到后一起发货；有缺货时等您处理。'),
  type(OrderSendType.sendTypeTempLackNot, '短暂缺货等齐再发', '缺货的商品三天内能补到就等齐再发，补不到的先退款。'),
  type(OrderSendType.sendTypeHasFirst, '有货先发', '当天拿到的先发货，缺货的补到后另外发出，第二个包裹另收运费。'),
];

/** A single piece is there or isn't. */
const ofOne = [
  type(OrderSendType.sendToday, '当天发货', '当天拿不到货就自动取消并退款。'),
  type(OrderSendType.sendTomorrow, '次日内发货', '次日晚上十点前还没拿到货，自动取消并退款。'),
];

export const sendTypesFor = (pieces: number): SendTypeItem[] => (pieces === 1 ? ofOne : ofSeveral);

export const allSendTypes = (): SendTypeItem[] => [...ofSeveral, ...ofOne];
