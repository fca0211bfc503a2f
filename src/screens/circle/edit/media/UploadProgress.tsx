import { useSyncExternalStore } from 'react';
import { Text } from 'react-native';
import * as Theme from '../../../../components/theme/Theme';

/** The progress of an upload, as a store that a component can subscribe to. */
export const createProgress = () => {
  let part = 0;
  let onChange: () => void = () => undefined;
  return {
    update: (next: number): void => {
      part = next;
      onChange();
    },
    get: (): number => Math.round(part * 100),
    subscribe: (listener: () => void) => {
      onChange = listener;
      return () => (onChange = () => undefined);
    },
  };
};

/** The text of the upload toast: a video can take minutes. */
export const UploadProgress = ({ progress }: { progress: ReturnType<typeof createProgress> }) => {
  const percent = useSyncExternalStore(progress.subscribe, progress.get);
  return <Text style={styles.words}>{percent > 0 ? `上传中 ${percent}%` : '上传中'}</Text>;
};

const styles = Theme.createStyle({
  words: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: Theme.color_background },
});
