import { Text, View } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import { GLYPHS } from '../../../../components/icon/GLYPHS';
import { ZIcon } from '../../../../components/icon/ZIcon';
import { ImageExtra } from '../../../../components/image/ImageExtra';
import { Alert } from '../../../../components/overlay/Alert';
import * as Theme from '../../../../components/theme/Theme';
import { choosePictures } from './choosePictures';
import { MOST_PICTURES, type SamplePicture, type SamplePictures } from './SamplePictures';

interface Props {
  pictures: SamplePictures;
  list: readonly SamplePicture[];
}

interface TileProps {
  picture: SamplePicture;
  place: number;
  onRetry: () => void;
  onRemove: () => void;
}

const Tile = ({ picture, place, onRetry, onRemove }: TileProps) => {
  const { uri, state, progress } = picture;
  const percent = `${Math.round(progress * 100)}%`;
  return (
    <View style={styles.tile}>
      <ImageExtra useOriginal source={uri} resizeMode="contain" style={styles.picture} />
      {state === 'sending' && (
        <View role="progressbar" aria-label={`图片${place} ${percent}`} style={styles.cover}>
          <Text style={styles.coverText}>{percent}</Text>
          <View style={styles.track}>
            <View style={[styles.bar, { width: percent as `${number}%` }]} />
          </View>
        </View>
      )}
      {state === 'failed' && (
        <PressArea aria-label={`图片${place}上传失败，重试`} onPress={onRetry} style={styles.cover}>
          <Text style={styles.coverText}>上传失败</Text>
          <Text style={styles.coverText}>点击重试</Text>
        </PressArea>
      )}
      <PressArea aria-label={`移除图片${place}`} hitSlop={12} onPress={onRemove} style={styles.remove}>
        <ZIcon type={GLYPHS.clear} size={18} color={Theme.color_base} />
      </PressArea>
    </View>
  );
};

/** The sample pictures of a form, each with its progress, and the way to add more. */
export const UploadImagePicker = ({ pictures, list }: Props) => {
  const askToRemove = ({ id, state }: SamplePicture): void => {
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
          place={index + 1}
          onRetry={() => pictures.retry(picture.id)}
          onRemove={() => askToRemove(picture)}
        />
      ))}
      {list.length < MOST_PICTURES && (
        <PressArea
          onPress={() => choosePictures(MOST_PICTURES - list.length, (picked) => pictures.add(picked))}
          style={[styles.tile, styles.add]}
        >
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
  cover: {
    ...Theme.absoluteFillObject,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  coverText: { fontSize: 12, lineHeight: 18, color: Theme.color_background },
  track: { width: '70%', height: 3, marginTop: 6, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  bar: { height: 3, borderRadius: 2, backgroundColor: Theme.color_background },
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
