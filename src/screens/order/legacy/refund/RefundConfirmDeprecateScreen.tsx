import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Toast } from '@/components/overlay/Toast';
import { Screen } from '@/components/page/Screen';
import { PullPage } from '@/parts/list/PullPage';
import { useLegacyApplicationForm } from '../apply/useLegacyApplicationForm';
import { isGift, isWrap, piecesOf } from '../legacyLines';
import { DetailList } from '../parts/DetailList';
import { RefundFee } from '../parts/RefundFee';
import { SubmitPill, SumFooter } from '../parts/SumFooter';
import { WaitingSums } from '../parts/WaitingSums';

/** Applies for a refund of pieces of an older order that haven't been sent. */
export default function RefundConfirmDeprecateScreen({ route }: ScreenProps<'ROUTES_REFUND_CONFIRM_DEPRECATE'>) {
  const { choice, sum, isWaiting, isRefreshing, refresh, submitApplication } = useLegacyApplicationForm(
    'refund',
    route?.params,
  );
  const { orderId, goods, team } = choice;
  const submit = (): unknown => (sum ? submitApplication('apply') : Toast.info('正在获取退款金额，请稍候'));
  return (
    <Screen headerTitle="提交退款单">
      <PullPage isRefreshing={isRefreshing} onRefresh={refresh}>
        <DetailList headerText={`退款商品(${piecesOf(goods)}件)`} orderId={orderId} goods={goods} />
        {isWaiting ? <WaitingSums /> : <RefundFee isLast sum={sum} team={team} />}
      </PullPage>
      <SumFooter pieces={piecesOf(goods.filter((line) => !isGift(line) && !isWrap(line)))} money={sum?.total}>
        <SubmitPill hasFailed={!isWaiting && !sum} onPress={submit} onRetry={refresh} />
      </SumFooter>
    </Screen>
  );
}
