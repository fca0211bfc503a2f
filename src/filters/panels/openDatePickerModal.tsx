import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { answerOnce } from '@/components/overlay/answerOnce';
import { DateWheels, clampDate } from '@/components/overlay/DateWheels';
import { Modal } from '@/components/overlay/Modal';
import { defaultKey } from '@/components/overlay/ModalWrapper';
import * as Theme from '@/components/theme/Theme';
import { chinaNow, ChinaTime, chinaTime } from '@/framework/date/ChinaTime';

interface DatePickerOptions {
  minDate?: Date;
  maxDate?: Date;
  /** False: the screen beneath stays as it is. */
  isShowMask?: boolean;
  onSelect?: (date: Date) => void;
  /** "清除" was pressed. */
  onDismiss?: (date: Date) => void;
  /** The sheet has closed, for whatever reason. */
  onGone?: () => void;
}

const HEIGHT = 220;
const OLDEST = 100;

/** A sheet with a wheel each for year, month and day. */
export const openDatePickerModal = (date?: Date, options: DatePickerOptions = {}): void => {
  const { isShowMask = true, onSelect, onDismiss } = options;
  const now = chinaNow();
  const min = options.minDate ? chinaTime(options.minDate) : ChinaTime.of(now.year - OLDEST);
  const max = options.maxDate ? chinaTime(options.maxDate) : ChinaTime.of(now.year + OLDEST);
  const start = clampDate(date ? chinaTime(date) : now, min, max);
  const answer = answerOnce(defaultKey);
  let chosen = start;
  Modal.open(
    {
      modalKey: defaultKey,
      animationType: 'slide',
      backgroundColor: isShowMask ? undefined : 'transparent',
      maskClosable: true,
      useRNModal: false,
      contentWrapperStyle: { paddingBottom: 0 },
      label: '选择时间',
      onGone: options.onGone,
    },
    <View style={styles.sheet}>
      <View style={styles.head}>
        <PressArea onPress={() => answer(() => onDismiss?.(start.toDate()))} style={styles.button}>
          <Text style={styles.clear}>清除</Text>
        </PressArea>
        <Text style={styles.title}>选择时间</Text>
        <PressArea onPress={() => answer(() => onSelect?.(chosen.toDate()))} style={styles.button}>
          <Text style={styles.done}>完成</Text>
        </PressArea>
      </View>
      <DateWheels start={start} min={min} max={max} height={HEIGHT} onChange={(next) => (chosen = next)} />
    </View>,
  );
};

const styles = Theme.createStyle({
  sheet: {
    width: Theme.SCREEN_WIDTH,
    paddingBottom: Theme.IPHONE_X_LANDSCOPE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Theme.color_background,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 52 },
  button: { height: 52, justifyContent: 'center', paddingHorizontal: 16 },
  title: Theme.commonStyles.top_view_title_bold,
  clear: { fontSize: 16, color: Theme.color_base_ },
  done: { fontSize: 16, color: Theme.color_system_btn },
});
