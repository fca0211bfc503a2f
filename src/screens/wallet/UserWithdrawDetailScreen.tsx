import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { WITHDRAW_ORDER_STATUS } from '@/framework/config/enums/orders';
import { formatPrice } from '@/utils/common/formatPrice';
import { getDateTimeStr } from '@/utils/date/format';
import { toYuan } from '@/utils/money/fen';
import { MoneyDetail } from './MoneyDetail';

const names: Record<WITHDRAW_ORDER_STATUS, string> = {
  [WITHDRAW_ORDER_STATUS.unpaid]: '待支付',
  [WITHDRAW_ORDER_STATUS.success]: '已完成',
  [WITHDRAW_ORDER_STATUS.cancel]: '已取消',
  [WITHDRAW_ORDER_STATUS.close]: '已关闭',
  [WITHDRAW_ORDER_STATUS.underReview]: '待审批',
  [WITHDRAW_ORDER_STATUS.processing]: '处理中',
};

/** One withdrawal. */
export default function UserWithdrawDetailScreen({ route }: ScreenProps<'ROUTES_USER_WITHDRAW_DETAIL'>) {
  const { created, status, remark = '', money } = route?.params?.info ?? {};
  const facts = [
    ...(created ? [['提现日期', getDateTimeStr(created)] as const] : []),
    ['金额状态', (status && names[status]) ?? ''],
    ['相关备注', remark],
  ] as const;
  return <MoneyDetail title="交易详情" money={formatPrice(toYuan(money))} caption="提现金额" facts={facts} />;
}
