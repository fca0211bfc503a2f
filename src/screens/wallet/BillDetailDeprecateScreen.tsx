import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { oldKindOf } from './bills/kinds';
import { MoneyDetail } from './MoneyDetail';

/** One bill from before the wallet. */
export default function BillDetailDeprecateScreen({ route }: ScreenProps<'ROUTES_BILL_DETAIL_DEPRECATE'>) {
  const { how_many, title, type = '', mark = '', created_at = '', order_id = '' } = route?.params?.bill ?? {};
  const money = how_many ?? 0;
  const facts = [
    ['流水类型', oldKindOf(type).name],
    ['具体信息', mark],
    ['创建时间', created_at],
    ['订单编号', order_id],
  ] as const;
  return <MoneyDetail title="交易详情" money={`${money > 0 ? '+' : ''}${money}`} caption={title} facts={facts} />;
}
