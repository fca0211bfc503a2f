import { View } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { AppPicture } from '@/components/image/AppPicture';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import layout from '@/utils/item/GoodsCardLayout';
import type { GoodsItem } from '../GoodsItem';
import { badgesOf, hasVideo } from './cardMarks';
import { DARK_THUMB_BG, type CardTheme } from './cardTheme';

interface Props {
  data: GoodsItem;
  theme: CardTheme;
  isOffShelf: boolean;
}

const places = [undefined, layout.badgeSecond, layout.badgeThird];

export const CardPicture = ({ data, theme, isOffShelf }: Props) => (
  <>
    <ImageExtra
      source={data.item_pic_url}
      placeholderColor={theme === 'dark' ? DARK_THUMB_BG : undefined}
      style={[layout.picture, isOffShelf && styles.offShelf]}
    />
    {badgesOf(data).map(({ name, picture, width }, index) => (
      <View key={name} style={[layout.badge, places[index]]}>
        <AppPicture source={picture} width={width} height={30} />
      </View>
    ))}
    {hasVideo(data) && (
      <View style={layout.playStrip}>
        <View style={[layout.playButton, styles.play]}>
          <ZIcon type={GLYPHS.play} size={10} color={Theme.color_background} />
        </View>
      </View>
    )}
  </>
);

const styles = Theme.createStyle({
  offShelf: { opacity: 0.4 },
  play: { alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.mask_color },
});
