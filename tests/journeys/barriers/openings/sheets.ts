import type { RouteName } from '@/framework/navigation/routeNames';

export const tabs = ['首页', '逛市场', '进货车', '消息', '我的'];

/** What lies over the screens, and how one gets there. */
export const sheets: [screen: RouteName, ...taps: string[]][] = [
  ['ROUTES_ITEM_DETAIL', '规格选择'],
  ['ROUTES_ITEM_DETAIL', '分享'],
  ['ROUTES_ITEM_DETAIL', '一键上传'],
  ['ROUTES_ITEM_DETAIL', '更多'],
  ['ROUTES_SEARCH_RESULT', '筛选'],
  ['ROUTES_SHOP_DETAIL', '简介', '联系档口'],
  ['ROUTES_SHOP_RANKING', '筛选'],
  ['ROUTES_FACTORY_LIST', '综合排序'],
  ['ROUTES_FACTORY_ORDER', '交货日期'],
  ['ROUTES_CART', '管理'],
  ['ROUTES_CART', '广州进货车'],
  ['ROUTES_ADDRESS_EDIT', '所在地区'],
  ['ROUTES_ORDER_CONFIRM', '配送方式'],
  ['ROUTES_PAYMENT_CENTER_ENTRY', '立即支付'],
  ['ROUTES_ORDER_MY_ORDER', '筛选'],
  ['ROUTES_ORDER_MY_ORDER', '取消订单'],
  ['ROUTES_REFUND_CONFIRM', '原因'],
];
