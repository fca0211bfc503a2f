import { BarPill } from '@/components/bottombar/BarPill';
import bg_done from '@/components/vosk-img/bg_myorder_successful.png';
import bg_wait from '@/components/vosk-img/bg_myorder_wait.png';
import { ApiClient } from '@/framework/api/ApiClient';
import type { RefundApply } from '@/framework/api/records/afterSale';
import { Navigator } from '@/framework/navigation/Navigator';
import type { AfterSaleGoodsGroup } from '@/parts/order/AfterSaleGoodsGroup';
import { sendOnce } from '@/utils/pending/sendOnce';
import { REFUND_APPLY_STATUS } from '@/utils/order/orderStatus';
import { AfterSaleFooter } from '../parts/AfterSaleFooter';
import { AfterSaleGoodsSummary } from '../parts/AfterSaleGoodsSummary';
import { ApplicationScreen } from '../parts/ApplicationScreen';
import { BillRow } from '../parts/BillRow';
import { groupAppliedPieces } from '../parts/groupAppliedPieces';
import { openRefundBill } from '../parts/openRefundBill';
import { ReasonCard } from '../parts/ReasonCard';
import { RefundFeeNote } from '../parts/RefundFeeNote';
import { StatusBanner } from '../parts/StatusBanner';
import { WaitingApplication } from '../parts/WaitingApplication';
import { refundPieceStatus } from './refundPieceStatus';

interface Refund {
  record: RefundApply;
  details: AfterSaleGoodsGroup[];
}

const { applyWait, applyCompleted } = REFUND_APPLY_STATUS;

/** The state of a refund. */
export default class RefundDetailScreen extends ApplicationScreen<Refund> {
  private id = String(this.navigationParams.id ?? '');
  protected override title = '退款单详情';
  protected override failureWords = '获取退款单详情失败';
  protected override readonly waiting = (
    <>
      <RefundFeeNote />
      <WaitingApplication hasState kind="refund" />
    </>
  );

  protected override async fetch(): Promise<Refund> {
    const { id } = this;
    const { data: record } = await ApiClient.warehouse.getRefund({ id });
    const pieces = record.details.flatMap(({ refundDetails }) => refundDetails);
    const details = groupAppliedPieces(
      pieces,
      ({ takeStatus, isCancel, detailStatus }) => [takeStatus, isCancel, detailStatus],
      (piece) => refundPieceStatus(piece, record.apply.status),
    );
    return { record, details };
  }

  private removePieces = (detailIDs: string[]): Promise<unknown> =>
    sendOnce<unknown>({
      name: `cancel refund ${this.id} ${detailIDs.join()}`,
      send: () => ApiClient.warehouse.cancelRefund({ id: this.id, detailIDs }),
      find: async () => {
        const { data } = await ApiClient.warehouse.getRefund({ id: this.id });
        const pieces = data.details.flatMap(({ refundDetails }) => refundDetails);
        return pieces.every(({ id, isCancel }) => isCancel || !detailIDs.includes(id));
      },
    });

  private cancelApply = (): void => {
    const details = this.subject?.details.filter(({ isCancel }) => !isCancel) ?? [];
    Navigator.to('ROUTES_REFUND_GOODS_SELECT', {
      type: 'cancel',
      details,
      onCancel: (detailIDs) => this.submitChange(() => this.removePieces(detailIDs), '取消退款失败'),
    });
  };

  private remarkButtons = ({ isCancel }: AfterSaleGoodsGroup) => {
    const isOpen = this.subject?.record.apply.status === applyWait;
    return [{ text: '关闭' }, ...(isOpen && !isCancel ? [{ text: '取消退款', onPress: this.cancelApply }] : [])];
  };

  protected override renderBody({ record, details }: Refund) {
    const { id, status, initiateReason, description, serviceTeamID, refundLockID: lockId } = record.apply;
    const isWaiting = status === applyWait;
    return (
      <>
        <RefundFeeNote />
        <StatusBanner picture={isWaiting ? bg_wait : bg_done} text={isWaiting ? '等待代发处理退款单' : '已处理完成'} />
        {status === applyCompleted && (
          <BillRow onPress={() => openRefundBill({ id, lockId, tradeIds: record.tradeIDs })} />
        )}
        <AfterSaleGoodsSummary
          title="退款商品"
          details={details}
          teamId={serviceTeamID}
          remarkAlertBtns={this.remarkButtons}
        />
        <ReasonCard kind="refund" reason={initiateReason} desc={description} />
      </>
    );
  }

  protected override renderFooter({ record: { apply } }: Refund) {
    if (apply.status !== applyWait) return <AfterSaleFooter name="已退：" money={apply.total} />;
    return (
      <AfterSaleFooter>
        <BarPill kind="side" name="取消退款" onPress={this.cancelApply} />
      </AfterSaleFooter>
    );
  }
}
