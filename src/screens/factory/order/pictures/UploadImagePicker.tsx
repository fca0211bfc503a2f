import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ImageExtra } from '@/components/image/ImageExtra';
import { Alert } from '@/components/overlay/Alert';
import * as Theme from '@/components/theme/Theme';
import type { UploadedPicture } from '@/parts/pictures/PictureUploads';
import { UploadCover } from '@/parts/pictures/UploadCover';
import { MAX_PICTURES, type SamplePictures } from './SamplePictures';

interface Props {
  pictures: SamplePictures;
  list: readonly UploadedPicture[];
}

interface TileProps {
  picture: UploadedPicture;
  number: number;
  onRetry: () => void;
  onRemove: () => void;
}

const Tile = ({ picture, number, onRetry, onRemove }: TileProps) => (
  <View style={styles.tile}>
    <ImageExtra useOriginal source={picture.uri} resizeMode="contain" style={styles.picture} />
    <UploadCover picture={picture} name={`图片${number}`} onRetry={onRetry} />
    <PressArea aria-label={`移除图片${number}`} hitSlop={12} onPress={onRemove} style={styles.remove}>
      <ZIcon type={GLYPHS.clear} size={18} color={Theme.color_base} />
    </PressArea>
  </View>
);

/** The sample pictures of a form, each with its progress, and the way to add more. */
export const UploadImagePicker = ({ pictures, list }: Props) => {
  const confirmRemove = ({ id, state }: UploadedPicture): void => {
    if (state === 'failed') return pictures.remove(id);
    Alert.alert({
      message: '确定移除该图片吗？',
      cancelText: '我再想想',
      confirmText: '确认移除',
      confirmStyle: { color: Theme.color_system_btn },
      onConfirm: () => pictures.remove(id),
    });
  };
  return (
    <View style={styles.grid}>
      {list.map((picture, index) => (
        <Tile
          key={picture.id}
          picture={picture}
          number={index + 1}
          onRetry={() => pictures.retry(picture.id)}
          onRemove={() => confirmRemove(picture)}
        />
      ))}
      {list.length < MAX_PICTURES && (
        <PressArea onPress={pictures.choose} style={[styles.tile, styles.add]}>
          <ZIcon type={GLYPHS.plus} size={24} color={Theme.color_secondary} />
          <Text style={styles.addText}>本地上传</Text>
        </PressArea>
      )}
    </View>
  );
};

const GAP = 8;
/** Three in a row, as long as their words have room. */
const SIZE = Math.max(64, Math.min(104, Math.floor((Theme.SCREEN_WIDTH - 32 - 2 * GAP) / 3)));

const styles = Theme.createStyle({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginTop: 8 },
  tile: { width: SIZE, height: SIZE, borderRadius: 4, overflow: 'hidden', backgroundColor: Theme.companions.chip_fill },
  picture: { width: SIZE, height: SIZE },
  remove: {
    position: 'absolute',
    top: 2,
    right: 2,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Theme.color_background,
  },
  add: { alignItems: 'center', justifyContent: 'center' },
  addText: { marginTop: 6, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
});
