import { Animated, Image, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { ExtraButton } from '@/components/header/ExtraButton';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { searchImage } from '@/utils/image/searchImage';

interface Props {
  uri: string;
  /** The opacity of the searched picture in the middle. */
  opacity: Animated.AnimatedInterpolation<number>;
  onPressPicture: () => unknown;
}

/** The header of the results: the searched picture, which a press opens, and a button to search another. */
export const PictureBar = ({ uri, opacity, onPressPicture }: Props) => (
  <View style={styles.bar}>
    <PressArea aria-label="返回" onPress={() => Navigator.back()} style={[styles.button, styles.left]}>
      <ZIcon type={GLYPHS.back} size={24} color={Theme.color_theme_darker} />
    </PressArea>
    <Animated.View style={{ opacity }}>
      <PressArea aria-label="框选图片" onPress={onPressPicture} style={styles.thumb}>
        <Image source={{ uri }} style={styles.picture} />
        <View style={styles.shade}>
          <ZIcon type={GLYPHS.crop} size={24} color={Theme.color_background} />
        </View>
      </PressArea>
    </Animated.View>
    <View style={styles.right}>
      <PressArea aria-label="拍照搜索" onPress={() => searchImage()} style={styles.button}>
        <ZIcon type={GLYPHS.searchByPicture} size={22} color={Theme.color_theme_darker} />
      </PressArea>
      <ExtraButton type="more" iconColor={Theme.color_theme_darker} />
    </View>
  </View>
);

const SIDE = 56;
/** The buttons at the right end. */
const BUTTONS = 84;

const styles = Theme.createStyle({
  bar: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // On narrow screens the picture moves aside for them.
    paddingRight: Math.max(0, SIDE + 2 * BUTTONS - Theme.SCREEN_WIDTH),
    backgroundColor: Theme.color_background,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  thumb: {
    width: SIDE,
    height: SIDE,
    padding: 2,
    borderWidth: 1,
    borderColor: Theme.color_line,
    borderRadius: SIDE / 2,
    backgroundColor: Theme.color_background,
  },
  picture: { flex: 1, borderRadius: SIDE / 2 },
  shade: {
    position: 'absolute',
    top: 2,
    right: 2,
    bottom: 2,
    left: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIDE / 2,
    backgroundColor: 'rgba(0, 0, 0, .36)',
  },
  left: { position: 'absolute', left: 4 },
  right: { position: 'absolute', right: 4, flexDirection: 'row', alignItems: 'center' },
});
