import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Toast } from '@/components/overlay/Toast';
import { Screen } from '@/components/page/Screen';
import { PullPage } from '@/parts/list/PullPage';
import { uploadObstacle, type DraftPicture, type UploadedPicture } from '@/parts/pictures/PictureUploads';
import { Draft } from '@/utils/drafts/Draft';
import { ReasonCard } from '@/screens/order/afterSale/parts/ReasonCard';
import { promptExpressNo } from '@/screens/order/afterSale/return/promptExpressNo';
import { useLegacyApplicationForm } from '../apply/useLegacyApplicationForm';
import { isGift, isWrap, piecesOf } from '../legacyLines';
import { DetailList } from '../parts/DetailList';
import { RefundFee } from '../parts/RefundFee';
import { SubmitPill, SumFooter } from '../parts/SumFooter';
import { WaitingSums } from '../parts/WaitingSums';
import { wideCard } from '../parts/WideCard';
import { isReturnShouldAgree } from './isReturnShouldAgree';
import { ReturnAddress } from './ReturnAddress';
import { StickerTip } from './StickerTip';
import { VoucherPicker } from './VoucherRow';
import { Vouchers } from './Vouchers';

interface FormDraft {
  reason: string;
  mark: string;
  expressNo: string;
  pictures: readonly DraftPicture[];
}

const emptyForm: FormDraft = { reason: '', mark: '', expressNo: '', pictures: [] };

/** Applies for a return of pieces of an older order. */
export default function ReturnConfirmDeprecateScreen({
  route,
  navigation,
}: ScreenProps<'ROUTES_RETURN_CONFIRM_DEPRECATE'>) {
  const { choice, sum, address, isWaiting, isRefreshing, refresh, submitApplication } = useLegacyApplicationForm(
    'return',
    route?.params,
  );
  const { orderId, goods, team } = choice;
  const [draft] = useState(
    () =>
      new Draft(
        `return old ${orderId}`,
        emptyForm,
        goods.map((line) => line.order_son_id),
      ),
  );
  const [savedForm] = useState(() => draft.read() ?? emptyForm);
  const [reason, setReason] = useState(savedForm.reason);
  const [mark, setMark] = useState(savedForm.mark);
  const [pictures, setPictures] = useState<readonly UploadedPicture[]>([]);
  const [vouchers] = useState(() => new Vouchers(setPictures, draft.form));
  const [expressNo, setExpressNo] = useState(savedForm.expressNo);
  useEffect(() => {
    vouchers.restore(savedForm.pictures);
    return () => vouchers.stop();
  }, [vouchers, savedForm]);
  useEffect(() => draft.forgetAfterBack(navigation), [draft, navigation]);
  useEffect(
    () => draft.write({ reason, mark, expressNo, pictures: vouchers.draftPictures }),
    [draft, reason, mark, expressNo, vouchers, pictures],
  );

  const send = async (...args: Parameters<typeof submitApplication>): Promise<void> => {
    if (await submitApplication(...args)) draft.remove();
  };

  const submit = (): unknown => {
    if (!sum) return Toast.info('正在获取退款金额，请稍候');
    if (!reason) return Toast.info('请选择退货退款原因');
    const obstacle = uploadObstacle(vouchers.list);
    if (obstacle) return Toast.info(obstacle);
    const reasons = { reason, mark, file_code: vouchers.codes };
    if (isReturnShouldAgree(team?.zdid, team?.id)) return send('apply2', reasons);
    return promptExpressNo(expressNo, (typed) => send('apply', { ...reasons, expressNo: typed }), {
      title: '填写退货物流单号',
      confirmText: '提交',
      isOptional: true,
      onType: setExpressNo,
    });
  };

  return (
    <Screen headerTitle="提交退货单">
      <PullPage isRefreshing={isRefreshing} onRefresh={refresh}>
        {(address || (isWaiting && Boolean(team?.id))) && <ReturnAddress team={address} />}
        <DetailList headerText={`退货商品(${piecesOf(goods)}件)`} orderId={orderId} goods={goods} />
        {isWaiting ? (
          <WaitingSums />
        ) : (
          <>
            <RefundFee sum={sum} team={team} />
            <ReasonCard
              kind="return"
              title="退货退款原因"
              prompts={{ reason: '退货原因', desc: '请填写退货退款说明' }}
              reason={reason}
              desc={mark}
              onReasonChange={setReason}
              onDescChange={setMark}
              style={wideCard}
            >
              <VoucherPicker vouchers={vouchers} list={pictures} />
            </ReasonCard>
            <StickerTip />
          </>
        )}
      </PullPage>
      <SumFooter pieces={piecesOf(goods.filter((line) => !isGift(line) && !isWrap(line)))} money={sum?.total}>
        <SubmitPill hasFailed={!isWaiting && !sum} onPress={submit} onRetry={refresh} />
      </SumFooter>
    </Screen>
  );
}
