import { BarPill } from '@/components/bottombar/BarPill';
import { ApiClient } from '@/framework/api/ApiClient';
import type { LegacyRefundReturnDetail } from '@/framework/api/records/legacyOrder';
import { sendOnce } from '@/utils/pending/sendOnce';
import { ReasonCard } from '@/screens/order/afterSale/parts/ReasonCard';
import { promptExpressNo } from '@/screens/order/afterSale/return/promptExpressNo';
import { piecesOf } from '../legacyLines';
import { ORDER_GOOD_STATUS, REFUND_RETURN_BTN_TEXT } from '../lineStates';
import { DetailList } from '../parts/DetailList';
import { sumOfApplication } from '../parts/feeRows';
import { LegacyApplicationScreen, linesOf, type LegacyApplication } from '../parts/LegacyApplicationScreen';
import { RefundFee } from '../parts/RefundFee';
import { Status } from '../parts/Status';
import { SumFooter } from '../parts/SumFooter';
import { wideCard } from '../parts/WideCard';
import { ReturnAddress } from './ReturnAddress';
import { StickerTip } from './StickerTip';
import { TrackingCard } from './TrackingCard';
import { VoucherRow } from './VoucherRow';

const { sent, setExpress, returning, returnReject, returnSuccess, cancel } = ORDER_GOOD_STATUS;
const retriedStates = [ORDER_GOOD_STATUS.return, setExpress, returning, returnSuccess];

/** The state of a return of an older order, and what the buyer has to do next. */
export default class ReturnDetailDeprecateScreen extends LegacyApplicationScreen {
  protected override title = '退货单详情';
  protected override failureWords = '获取退货详情失败，请重试';
  private unsentExpressNo?: string;

  private cancelReturn = async (record: LegacyRefundReturnDetail): Promise<void> => {
    const { orderSonId } = this.navigationParams;
    let isDone = false;
    const send = () =>
      orderSonId
        ? this.moveLines(record, sent)
        : ApiClient.order.postBatchRefundAction({ id: String(record.id), action: 'cancel', type: 'return' });
    const cancelOnce = async (): Promise<void> => {
      await this.sendOnce('cancel', send, [cancel]);
      isDone = true;
    };
    await this.changeAndNotify(cancelOnce, '取消退货失败，请重试', { loadingText: '取消中', doneText: '取消成功' });
    // Opened right after the application, the page closes and shows the order again.
    if (isDone && !orderSonId) this.page.back();
  };

  private retry = (record: LegacyRefundReturnDetail): Promise<void> => {
    const { reason, mark, refund_attachment_img, express_bill, pre_status } = record;
    const reasons = { reason, mark, file_code: refund_attachment_img.join(','), express_no: express_bill?.express_no };
    const params = linesOf(record).map(({ order_son_id, amount }) => ({
      order_son_id,
      amount,
      ...reasons,
    }));
    return this.changeAndNotify(
      () => this.sendOnce('retry', () => this.moveLines(record, Number(pre_status), { params }), retriedStates),
      '重新申请失败，请重试',
      { loadingText: '重新申请中', doneText: '再次申请成功' },
    );
  };

  private setExpress = (): void => {
    const { record } = this.subject ?? {};
    if (!record) return;
    const send = (express_no: string) =>
      Number(record.status) === setExpress
        ? this.moveLines(record, returning, { express_no })
        : ApiClient.order.postEditReturnExpressNo({
            order_son_id: linesOf(record).map(({ order_son_id }) => order_son_id),
            express_no,
          });
    const sendNumber = async (express_no: string): Promise<void> => {
      await sendOnce<unknown>({
        name: `send old return ${record.id} by ${express_no}`,
        send: () => send(express_no),
        find: async () => (await this.fetchApplication()).express_bill?.express_no === express_no,
      });
      this.unsentExpressNo = undefined;
    };
    promptExpressNo(
      record.return_express.expressNo ?? '',
      (express_no) => {
        this.unsentExpressNo = express_no;
        return this.changeAndNotify(() => sendNumber(express_no), '提交失败请重试', { doneText: '提交成功' });
      },
      { unsent: this.unsentExpressNo, title: '填写退货物流单号', confirmText: '提交' },
    );
  };

  protected override renderBody({ record, clockOffset }: LegacyApplication) {
    const status = Number(record.status);
    return (
      <>
        <Status
          record={record}
          clockOffset={clockOffset}
          onTimeUp={this.reloadQuietly}
          onModifyExpressNo={this.setExpress}
        />
        {status === setExpress && record.daifa_team && <ReturnAddress team={record.daifa_team} />}
        {Boolean(record.return_express.expressNo) && <TrackingCard record={record} />}
        <DetailList headerText={`退货商品(${piecesOf(record.list)}件)`} goods={linesOf(record)} />
        <RefundFee sum={sumOfApplication(record)} team={record.daifa_team} />
        <ReasonCard kind="return" title="退货退款原因" reason={record.reason} desc={record.mark} style={wideCard}>
          <VoucherRow images={record.refund_attachment_img} />
        </ReasonCard>
        <StickerTip />
      </>
    );
  }

  protected override renderFooter({ record }: LegacyApplication) {
    const status = Number(record.status);
    const text = REFUND_RETURN_BTN_TEXT[status];
    if (!status || status === cancel) return null;
    const confirmCancel = (): void => this.confirmCancel(() => this.cancelReturn(record));
    const press = (): unknown => {
      if (status === returnReject) return this.retry(record);
      return status === setExpress ? this.setExpress() : confirmCancel();
    };
    return (
      <SumFooter pieces={piecesOf(record.list)} money={sumOfApplication(record).total}>
        {(status === returnReject || status === setExpress) && (
          <BarPill kind="side" name="撤销申请" onPress={confirmCancel} />
        )}
        {text && <BarPill isLone name={text} onPress={press} />}
      </SumFooter>
    );
  }
}
