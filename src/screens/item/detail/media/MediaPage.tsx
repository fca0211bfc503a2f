import { View } from 'react-native';
import { Deferred } from '@/components/base/Deferred';
import { ImageExtra } from '@/components/image/ImageExtra';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { cardWidth } from '@/utils/item/GoodsCardLayout';
import { MEDIA_HEIGHT } from './mediaHeight';

interface Props {
  url: string;
  label: string;
  /** The picture was just seen on a card: it stands there at once, until the large one has come. */
  isFromCard?: boolean;
  onPress: () => void;
  onPlay?: () => void;
}

const LARGE = 600;

/** One picture of the goods, or the poster of its video. */
export const MediaPage = ({ url, label, isFromCard, onPress, onPlay }: Props) => (
  <View style={styles.page}>
    {isFromCard && (
      <View style={[styles.page, styles.card]}>
        <ImageExtra source={url} resizeMode="cover" style={styles.cardPicture} />
      </View>
    )}
    <Deferred>
      <ImageExtra
        source={url}
        preferredSize={LARGE}
        placeholderColor={isFromCard ? 'transparent' : undefined}
        resizeMode="cover"
        label={label}
        onPress={onPlay ?? onPress}
        style={styles.page}
      />
    </Deferred>
    {onPlay && (
      <PressArea aria-label="播放视频" onPress={onPlay} style={styles.play}>
        <ZIcon type={GLYPHS.play} size={26} color={Theme.color_background} />
      </PressArea>
    )}
  </View>
);

const PLAY = 56;

const styles = Theme.createStyle({
  page: { width: Theme.SCREEN_WIDTH, height: MEDIA_HEIGHT },
  // As wide as on the card, so that the picture comes from the phone's cache; then scaled up.
  card: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  cardPicture: {
    width: cardWidth,
    height: cardWidth,
    transform: [{ scale: Theme.SCREEN_WIDTH / cardWidth }],
  },
  play: {
    position: 'absolute',
    left: (Theme.SCREEN_WIDTH - PLAY) / 2,
    top: (MEDIA_HEIGHT - PLAY) / 2,
    width: PLAY,
    height: PLAY,
    borderRadius: PLAY / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.mask_color,
  },
});
