import type { Move } from '@/framework/navigation/ScreenParams';

/** The platform's codes for a cancellation. */
export const ECancellationState = { OK: 0, BALANCE: 10201, ORDER: 10202, THIRD_PARTY: 10203 } as const;

interface Obstacle {
  reason: string;
  advice: string;
  action: string;
  leadsTo: Move;
}

/** What prevents a cancellation, by the platform's code, and where it can be resolved. */
export const obstacles: Partial<Record<number, Obstacle>> = {
  [ECancellationState.BALANCE]: {
    reason: '当前账号钱包余额不为0',
    advice: '建议您完成提现后再进行注销操作。',
    action: '查看钱包',
    leadsTo: ['ROUTES_USER_BALANCE'],
  },
  [ECancellationState.ORDER]: {
    reason: '当前账号存在未完结的代发订单',
    advice:
      '如是存在未确认收货的代发订单，建议您完成确认后再进行注销操作；如是存在申请退款或退货未完结的代发订单，建议您联系代发完成售后服务后再进行注销操作。',
    action: '查看订单',
    leadsTo: ['ROUTES_ORDER_MY_ORDER', { nav: 'all' }],
  },
  [ECancellationState.THIRD_PARTY]: {
    reason: '当前账号未解绑第三方应用授权登录',
    advice:
      '您可登录电脑端【用户中心-账号管理-登录方式】进行解绑或者登录App【设置-账号安全-关联第三方账号】进行解绑，操作后再进行注销操作。',
    action: '立即解绑',
    leadsTo: ['ROUTES_ACCOUNT_CONNECT'],
  },
};
