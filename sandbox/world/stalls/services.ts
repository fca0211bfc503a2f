/** What a stall can promise its buyers. */
export interface Service {
  id: number;
  title: string;
  promise: string;
  details: string[];
}

type Row = [id: number, title: string, promise: string, ...details: string[]];

/**
 * The numbers have gaps, such as 10, so look a service up by its id, not by its position.
 */
const rows: Row[] = [
  [1, '细节图', '提供细节实拍图', '面料、走线、拉链均有近景图'],
  [2, '模特图', '提供模特实拍图', '图片可用于店铺上架'],
  [3, '一件起批', '一件也按批发价供货', '不限款式和颜色'],
  [4, '退现金', '退货退现金', '收到退货并确认完好后退款', '吊牌和包装需保持完整'],
  [5, '包换款', '7天内可换款换码', '换款补差价', '洗过、穿过的不换'],
  [6, '不退不换', '售出后不退不换', '下单前请确认颜色和尺码'],
  [7, '只换不退', '7天内可换不可退', '换货运费由买家承担'],
  [8, '供应链', '源头厂家供货', '按数量享受阶梯价', '支持定制吊牌'],
  [9, '支持批发', '大货批发价更低', '量大请联系档口'],
  [11, '休业中', '档口暂停营业', '休业期间不接收退货申请'],
  [12, '支持开票', '可开具发票', '开票税点由档口说明'],
  [17, 'Tavo优选', 'Tavo团队验货', '拿货时逐件检查'],
];

/**
 * Whatever follows the promise in a row becomes its details: service 4 has two, service 1 has one.
 */
export const services: readonly Service[] = rows.map(([id, title, promise, ...details]) => ({
  id,
  title,
  promise,
  details,
}));

/** Numbers of services that decide something. */
export const SUPPLY_CHAIN = 8;
/**
 * Stalls list this number among their services while they are closed.
 */
export const PAUSED = 11;
export const TAVO_TEAM = 17;
