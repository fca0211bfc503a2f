import { Image, View, type ImageSourcePropType } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import type { CertificationImage } from './photos';

interface Props {
  name: string;
  photo?: CertificationImage;
  /** An example of the photo. */
  sample: ImageSourcePropType;
  onPress: () => void;
}

/** Takes and shows one photo. Uses the plain image, which stores no copy on the phone. */
export const PhotoArea = ({ name, photo, sample, onPress }: Props) => (
  <PressArea
    aria-label={photo ? `重拍${name}` : `拍摄${name}`}
    onPress={onPress}
    pressedOpacity={Theme.press.card}
    style={[styles.area, !photo && styles.empty]}
  >
    {photo ? (
      <Image source={{ uri: photo.dataUri }} resizeMode="cover" style={styles.photo} />
    ) : (
      <>
        <Image source={sample} resizeMode="contain" style={styles.sample} />
        <View style={styles.camera}>
          <ZIcon type={GLYPHS.camera} size={24} color={Theme.color_background} />
        </View>
      </>
    )}
  </PressArea>
);

const styles = Theme.createStyle({
  area: {
    width: '100%',
    height: 218,
    marginTop: 12,
    borderRadius: 12,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  empty: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Theme.alpha(Theme.color_default_font, 0.6),
    backgroundColor: Theme.color_background_gray,
  },
  photo: { width: '100%', height: '100%' },
  sample: { width: '84%', height: 180, opacity: 0.6 },
  camera: {
    position: 'absolute',
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.color_base_,
  },
});
