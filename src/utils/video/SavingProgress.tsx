import { useSyncExternalStore } from 'react';
import { Text, View } from 'react-native';
import { modalHide, modalShow } from '@/components/overlay/modalShow';
import * as Theme from '@/components/theme/Theme';
import { createEvents } from '@/framework/events/createEvents';

const KEY = 'video_saving';

/** The progress of a download, from 0 to 1, which a view can subscribe to. */
const createProgress = () => {
  const { on, emit } = createEvents<{ change: void }>();
  let part = 0;
  return {
    setProgress: (next: number): void => {
      part = next;
      emit('change', undefined);
    },
    read: () => part,
    subscribe: (onChange: () => void) => on('change', onChange),
  };
};

interface Props {
  progress: ReturnType<typeof createProgress>;
  what: string;
}

const SavingProgress = ({ progress, what }: Props) => {
  const percent = Math.floor(useSyncExternalStore(progress.subscribe, progress.read) * 100);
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

/** Shows the progress of a download. Closing it doesn't stop the download. */
export const showSavingProgress = (what = '视频') => {
  const progress = createProgress();
  modalShow(
    { modalKey: KEY, animationType: 'fade', useRNModal: false, maskClosable: true, label: `正在保存${what}` },
    <SavingProgress progress={progress} what={what} />,
  );
  return { tell: progress.setProgress, close: () => modalHide(KEY) };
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
