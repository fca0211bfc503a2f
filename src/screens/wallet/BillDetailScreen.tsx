import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { formatPrice } from '@/utils/common/formatPrice';
import { getDateTimeStr } from '@/utils/date/format';
import { toYuan } from '@/utils/money/fen';
import { kindOf } from './bills/kinds';
import { MoneyDetail } from './MoneyDetail';

/** One transaction of the wallet. */
export default function BillDetailScreen({ route }: ScreenProps<'ROUTES_BILL_DETAIL'>) {
  const { bill, businessMap, typeMap } = route?.params ?? {};
  const { money, freezeMoney, balance, businessID = '', type, content = '', sourceRequestContent = '' } = bill ?? {};
  const names = [businessMap?.get(businessID) ?? kindOf(businessID).name, typeMap?.get(type)];
  const facts = [
    ...(balance == null ? [] : [['交易后余额', formatPrice(toYuan(balance))] as const]),
    ['业务类型', names.filter(Boolean).join('-')],
    ['交易描述', content],
    ['其他说明', sourceRequestContent],
    ['创建时间', getDateTimeStr(bill?.created)],
  ] as const;
  return (
    <MoneyDetail title="账单详情" money={formatPrice(toYuan(money || freezeMoney))} caption="交易金额" facts={facts} />
  );
}
