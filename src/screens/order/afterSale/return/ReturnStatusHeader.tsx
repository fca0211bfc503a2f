import { Text, View } from 'react-native';
import { Button } from '@/components/form/Button';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import bg_sending from '@/components/vosk-img/bg_myorder_distribution.png';
import bg_closed from '@/components/vosk-img/bg_myorder_failure.png';
import bg_done from '@/components/vosk-img/bg_myorder_successful.png';
import bg_wait from '@/components/vosk-img/bg_myorder_wait.png';
import bg_agreed from '@/components/vosk-img/bg_myorder_waitsend.png';
import type { ReturnCancelTask } from '@/framework/api/records/afterSale';
import { copyText } from '@/utils/common/copyText';
import { getTimeSpanStr } from '@/utils/date/getTimeSpan';
import { useSecondsLeft } from '@/utils/date/useSecondsLeft';
import { RETURN_APPLY_STATUS } from '@/utils/order/orderStatus';
import { StatusBanner } from '../parts/StatusBanner';
import { taskLine } from './taskLine';

interface Props {
  status: RETURN_APPLY_STATUS;
  expressNo: string;
  task?: ReturnCancelTask;
  clockOffset: number;
  onSetExpress: () => void;
  onTimeUp: () => void;
}

const { applyWait, applyAccepted, setExpress, applyProgress, applyCancel, applyCompleted } = RETURN_APPLY_STATUS;

const heads = {
  [applyWait]: { text: '等待代发处理退货单', picture: bg_wait },
  [applyAccepted]: { text: '代发同意退货', picture: bg_agreed },
  [setExpress]: { text: '等待代发收货并退货', picture: bg_sending },
  [applyProgress]: { text: '等待代发收货并退货', picture: bg_sending },
  [applyCancel]: { text: '已取消', picture: bg_closed },
  [applyCompleted]: { text: '已处理完成', picture: bg_done },
};

/** The state of a return, and what the buyer has to do before a deadline. */
export const ReturnStatusHeader = ({ status, expressNo, task, clockOffset, onSetExpress, onTimeUp }: Props) => {
  const isPending = task?.status === 1;
  const left = useSecondsLeft(isPending ? task.invalidTime : 0, clockOffset, onTimeUp);
  const line = taskLine(status, isPending ? task.node : undefined, left > 0 ? getTimeSpanStr(left) : '');
  const { text, picture } = heads[status] ?? { text: '', picture: undefined };
  return (
    <StatusBanner
      text={text}
      picture={picture}
      tool={status === applyAccepted && <Button onPress={onSetExpress}>填写物流单号</Button>}
    >
      {line !== '' && <Text style={styles.line}>{line}</Text>}
      {status === setExpress && (
        <View style={styles.express}>
          <Text style={[styles.line, styles.number]}>{`物流单号：${expressNo}`}</Text>
          <PressArea hitSlop={12} onPress={onSetExpress}>
            <Text style={styles.edit}>修改</Text>
          </PressArea>
          <Button onPress={() => copyText(expressNo)}>复制</Button>
        </View>
      )}
    </StatusBanner>
  );
};

const styles = Theme.createStyle({
  line: { marginTop: 6, fontSize: 12, lineHeight: 18, color: Theme.color_background },
  express: { flexDirection: 'row', alignItems: 'center', marginTop: 6, columnGap: 16 },
  number: { flexShrink: 1, marginTop: 0 },
  edit: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: Theme.color_background },
});
