import type { TradeRecord } from '@/framework/api/records/trade';

const orderTexts = {
  title: '订单支付验证',
  process: '支付结果验证中',
  success: '支付成功',
  fail: '支付失败',
  backBtn: '进入订单详情',
  retryBtn: '重新支付',
  paymentChannel: '支付方式',
  paymentAmount: '支付金额',
  paymentTime: '支付时间',
};

export type ResultTexts = typeof orderTexts;

const texts: Record<TradeRecord['businessID'], ResultTexts> = {
  Tavodaifa: orderTexts,
  Tavocharge: {
    title: '充值结果验证',
    process: '充值中',
    success: '充值成功',
    fail: '充值失败',
    backBtn: '查看我的钱包',
    retryBtn: '重新充值',
    paymentChannel: '充值方式',
    paymentAmount: '充值金额',
    paymentTime: '充值时间',
  },
  Tavowithdraw: {
    title: '提现结果验证',
    process: '提现中',
    success: '提现申请成功',
    fail: '提现申请失败',
    backBtn: '返回提现前页面',
    retryBtn: '重新提现',
    paymentChannel: '提现方式',
    paymentAmount: '提现金额',
    paymentTime: '提现时间',
  },
};

export const resultTextsOf = (business?: TradeRecord['businessID']): ResultTexts =>
  (business && texts[business]) ?? orderTexts;
