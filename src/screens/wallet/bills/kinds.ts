import type { ImageSourcePropType } from 'react-native';
import icon_pay from '@/components/vosk-img/icon_pay.png';
import icon_topup from '@/components/vosk-img/icon_topup.png';
import icon_transform from '@/components/vosk-img/icon_transform.png';
import icon_withdrawal from '@/components/vosk-img/icon_withdrawal.png';
import user_success from '@/components/vosk-img/user_success.png';
import { BILL_BUSINESS_TYPE } from '@/framework/config/enums/orders';
import type { BillChoice } from './BillFilter';

interface Kind {
  name: string;
  icon: ImageSourcePropType;
}

const kinds: Partial<Record<string, Kind>> = {
  [BILL_BUSINESS_TYPE.daifa]: { name: '代发', icon: icon_pay },
  [BILL_BUSINESS_TYPE.charge]: { name: '充值', icon: icon_topup },
  [BILL_BUSINESS_TYPE.withdraw]: { name: '提现', icon: icon_withdrawal },
  [BILL_BUSINESS_TYPE.transform]: { name: '转账', icon: icon_transform },
};

export const kindOf = (businessID: string): Kind => kinds[businessID] ?? { name: '', icon: icon_pay };

export const billKinds: BillChoice[] = [
  { value: undefined, name: '全部' },
  ...Object.values(BILL_BUSINESS_TYPE).map((value) => ({ value, name: kindOf(value).name })),
];

/** The kinds of bills of the service that preceded the wallet. */
const oldKinds: Partial<Record<string, Kind>> = {
  paid: { name: '订单支付', icon: icon_pay },
  charge: { name: '充值', icon: icon_topup },
  withdrawal: { name: '提现', icon: icon_withdrawal },
  refund: { name: '退款', icon: icon_topup },
  trans_out: { name: '转账', icon: icon_transform },
  order_income: { name: '完成订单', icon: user_success },
};

export const oldKindOf = (type: string): Kind => oldKinds[type] ?? { name: '', icon: icon_pay };
