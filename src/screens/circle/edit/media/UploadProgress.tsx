import { useSyncExternalStore } from 'react';
import { Text } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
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

interface Props {
  progress: ReturnType<typeof createProgress>;
  onCancel: () => void;
}

/** What the upload toast says: a video can take minutes, and nothing else can be pressed meanwhile. */
export const UploadProgress = ({ progress, onCancel }: Props) => {
  const percent = useSyncExternalStore(progress.subscribe, progress.get);
  return (
    <>
      <Text style={styles.words}>{percent > 0 ? `上传中 ${percent}%` : '上传中'}</Text>
      <PressArea onPress={onCancel} style={styles.cancel}>
        <Text style={styles.words}>取消</Text>
      </PressArea>
    </>
  );
};

const styles = Theme.createStyle({
  words: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: Theme.color_background },
  cancel: {
    minWidth: 88,
    height: 44,
    marginTop: 12,
    marginBottom: -10,
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Theme.alpha(Theme.color_background, 0.16),
  },
});
