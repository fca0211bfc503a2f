import { useSyncExternalStore } from 'react';
import { Text, View } from 'react-native';
import type { BehaviorSubject } from 'rxjs';
import { modalHide, modalShow } from '../../components/overlay/modalShow';
import * as Theme from '../../components/theme/Theme';

const KEY = 'video_saving';

const SavingProgress = ({ part, what }: { part: BehaviorSubject<number>; what: string }) => {
  const shown = useSyncExternalStore(
    (onChange) => {
      const subscription = part.subscribe(onChange);
      return () => subscription.unsubscribe();
    },
    () => part.value,
  );
  const percent = Math.floor(shown * 100);
  return (
    <View role="progressbar" aria-valuenow={percent} style={styles.box}>
      <Text style={styles.text}>
        正在保存{what} {percent}%
      </Text>
      <View style={styles.track}>
        <View style={[styles.part, { width: `${percent}%` }]} />
      </View>
    </View>
  );
};

/** How much has come of a video, or of several pictures. It can be closed: the saving goes on. The result takes it away. */
export const showSavingProgress = (part: BehaviorSubject<number>, what = '视频'): (() => void) => {
  modalShow(
    { modalKey: KEY, animationType: 'fade', useRNModal: false, maskClosable: true, label: `正在保存${what}` },
    <SavingProgress part={part} what={what} />,
  );
  return () => modalHide(KEY);
};

const styles = Theme.createStyle({
  box: {
    width: 240,
    maxWidth: Theme.WIDEST_DIALOG,
    padding: 24,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
    ...Theme.depth.overlay,
  },
  text: {
    ...Theme.commonStyles.font_base,
    marginBottom: 16,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
  track: { height: 4, borderRadius: 2, backgroundColor: Theme.color_gray, overflow: 'hidden' },
  part: { height: 4, backgroundColor: Theme.color_base_ },
});
