import { Text, View } from 'react-native';
import { Button } from '@/components/form/Button';
import * as Theme from '@/components/theme/Theme';
import bg_failure from '@/components/vosk-img/bg_myorder_failure.png';
import bg_successful from '@/components/vosk-img/bg_myorder_successful.png';
import bg_wait from '@/components/vosk-img/bg_myorder_wait.png';
import type { LegacyRefundReturnDetail } from '@/framework/api/records/legacyOrder';
import { copyText } from '@/utils/common/copyText';
import { useSecondsLeft } from '@/utils/date/useSecondsLeft';
import { StatusBanner } from '@/screens/order/afterSale/parts/StatusBanner';
import { ORDER_GOOD_STATUS } from '../lineStates';
import { countdownText, parseCancelTime } from './cancelTime';

const { refundReject, refundSuccess, setExpress, returning, returnReject, returnSuccess, cancel } = ORDER_GOOD_STATUS;

const pictures: Readonly<Partial<Record<number, typeof bg_wait>>> = {
  [refundReject]: bg_failure,
  [returnReject]: bg_failure,
  [cancel]: bg_failure,
  [refundSuccess]: bg_successful,
  [returnSuccess]: bg_successful,
};

/** What the buyer hasn't done when the application is cancelled automatically. */
const duties: Readonly<Partial<Record<number, string>>> = {
  [refundReject]: '未重新申请或撤销',
  [returnReject]: '未重新申请或撤销',
  [setExpress]: '未填写物流单号',
};

interface Props {
  record: LegacyRefundReturnDetail;
  clockOffset: number;
  onTimeUp: () => void;
  onModifyExpressNo?: () => void;
}

/** The state of an older refund or return, and what the buyer has to do before a deadline. */
export const Status = ({ record, clockOffset, onTimeUp, onModifyExpressNo }: Props) => {
  const status = Number(record.status);
  const duty = duties[status];
  const left = useSecondsLeft(duty ? parseCancelTime(record.list[0]?.auto_cancel_time) : 0, clockOffset, onTimeUp);
  const expressNo = record.express_bill?.express_no ?? '';
  return (
    <StatusBanner isJoined picture={pictures[status] ?? bg_wait} text={record.status_display}>
      {status === setExpress && <Text style={styles.line}>请填写寄回的物流单号</Text>}
      {(status === refundReject || status === returnReject) && (
        <Text style={styles.line}>{`原因：${record.reject_reason || ''}`}</Text>
      )}
      {status === returning && (
        <View style={styles.express}>
          <Text numberOfLines={1} style={[styles.line, styles.number]}>{`物流单号：${expressNo}`}</Text>
          <Button onPress={onModifyExpressNo}>修改</Button>
          <Button onPress={() => copyText(expressNo)}>复制</Button>
        </View>
      )}
      {duty && <Text style={styles.line}>{`提醒：${countdownText(left)} 后如您${duty}，将自动撤销您的申请`}</Text>}
    </StatusBanner>
  );
};

const styles = Theme.createStyle({
  line: { marginTop: 6, fontSize: 14, lineHeight: 20, color: Theme.color_background },
  express: { flexDirection: 'row', alignItems: 'center', marginTop: 6, columnGap: 8 },
  number: { flex: 1, marginTop: 0 },
});
