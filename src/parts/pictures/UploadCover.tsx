import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import type { UploadedPicture } from './PictureUploads';

interface Props {
  picture: UploadedPicture;
  /** The picture's name for screen readers. */
  name: string;
  onRetry?: () => void;
}

/** Covers a picture that hasn't been uploaded yet with its progress, or a button to retry. */
export const UploadCover = ({ picture: { state, progress }, name, onRetry }: Props) => {
  if (state === 'sent') return null;
  if (state === 'failed') {
    return (
      <PressArea aria-label={`${name}上传失败，重试`} onPress={onRetry} style={styles.cover}>
        <Text style={styles.words}>上传失败</Text>
        <Text style={styles.words}>点击重试</Text>
      </PressArea>
    );
  }
  const percent = `${Math.round(progress * 100)}%` as const;
  const words = progress > 0 ? percent : '上传中';
  return (
    <View role="progressbar" aria-label={`${name} ${words}`} pointerEvents="none" style={styles.cover}>
      <Text style={styles.words}>{words}</Text>
      {progress > 0 && (
        <View style={styles.track}>
          <View style={[styles.bar, { width: percent }]} />
        </View>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  cover: {
    ...Theme.absoluteFillObject,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  words: { fontSize: 12, lineHeight: 18, color: Theme.color_background },
  track: { width: '70%', height: 3, marginTop: 6, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  bar: { height: 3, borderRadius: 2, backgroundColor: Theme.color_background },
});
