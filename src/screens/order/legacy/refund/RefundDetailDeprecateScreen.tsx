import { BarPill } from '@/components/bottombar/BarPill';
import type { LegacyRefundReturnDetail } from '@/framework/api/records/legacyOrder';
import { piecesOf } from '../legacyLines';
import { ORDER_GOOD_STATUS, REFUND_RETURN_BTN_TEXT } from '../lineStates';
import { DetailList } from '../parts/DetailList';
import { sumOfApplication } from '../parts/feeRows';
import { LegacyApplicationScreen, linesOf, type LegacyApplication } from '../parts/LegacyApplicationScreen';
import { RefundFee } from '../parts/RefundFee';
import { Status } from '../parts/Status';
import { SumFooter } from '../parts/SumFooter';

const { getted, refund, refundReject, refundSuccess, cancel } = ORDER_GOOD_STATUS;

/** The state of a refund of an older order. */
export default class RefundDetailDeprecateScreen extends LegacyApplicationScreen {
  protected override title = '退款单详情';
  protected override failureWords = '获取退款详情失败，请重试';

  private cancelRefund = (record: LegacyRefundReturnDetail): Promise<void> =>
    this.changeAndNotify(
      () => this.sendOnce('cancel', () => this.moveLines(record, getted), [cancel]),
      '取消退款失败，请重试',
      {
        loadingText: '取消中',
        doneText: '取消成功',
      },
    );

  private retry = (record: LegacyRefundReturnDetail): Promise<void> => {
    const params = linesOf(record).map(({ order_son_id, amount }) => ({ order_son_id, amount }));
    return this.changeAndNotify(
      () => this.sendOnce('retry', () => this.moveLines(record, refund, { params }), [refund, refundSuccess]),
      '重新申请失败，请重试',
      { loadingText: '重新申请中', doneText: '再次申请成功' },
    );
  };

  protected override renderBody({ record, clockOffset }: LegacyApplication) {
    return (
      <>
        <Status record={record} clockOffset={clockOffset} onTimeUp={this.reloadQuietly} />
        <DetailList headerText={`退款商品(${piecesOf(record.list)}件)`} goods={linesOf(record)} />
        <RefundFee isLast sum={sumOfApplication(record)} team={record.daifa_team} />
      </>
    );
  }

  protected override renderFooter({ record }: LegacyApplication) {
    const status = Number(record.status);
    const text = REFUND_RETURN_BTN_TEXT[status];
    if (!status || status === cancel) return null;
    const press = (): unknown =>
      status === refundReject ? this.retry(record) : this.confirmCancel(() => this.cancelRefund(record));
    return (
      <SumFooter pieces={piecesOf(record.list)} money={sumOfApplication(record).total}>
        {text && <BarPill isLone name={text} onPress={press} />}
      </SumFooter>
    );
  }
}
