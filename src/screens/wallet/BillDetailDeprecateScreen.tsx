import type { ScreenProps } from '../../components/base/SafeStateScreen';
import { oldKindOf } from './bills/kinds';
import { MoneyDetail } from './MoneyDetail';

/** One bill from before the wallet. */
export default function BillDetailDeprecateScreen({ route }: ScreenProps<'ROUTES_BILL_DETAIL_DEPRECATE'>) {
  const { how_many = 0, title, type = '', mark = '', created_at = '', order_id = '' } = route?.params?.bill ?? {};
  const facts = [
    ['流水类型', oldKindOf(type).name],
    ['具体信息', mark],
    ['创建时间', created_at],
    ['订单编号', order_id],
  ] as const;
  return <MoneyDetail title="交易详情" money={`${how_many > 0 ? '+' : ''}${how_many}`} caption={title} facts={facts} />;
}
