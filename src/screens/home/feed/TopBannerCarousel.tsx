import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { ImageExtra } from '@/components/image/ImageExtra';
import { Swiper } from '@/components/swiper/Swiper';
import * as Theme from '@/components/theme/Theme';
import type { Advert } from '@/framework/api/records/advert';
import { onAdPress } from '@/utils/advert/onAdPress';

interface Props {
  /** Undefined while loading: the space stays reserved. */
  adverts?: readonly Advert[];
}

const HEIGHT = 0.672 * Theme.SCREEN_WIDTH;
const AUTOPLAY_INTERVAL = 3000;

/** The pictures at the top of the feed. */
export const TopBannerCarousel = memo(function TopBannerCarousel({ adverts }: Props) {
  const pages = useMemo(
    () =>
      adverts?.map((advert) => (
        <ImageExtra
          key={advert.id}
          useOriginal
          source={advert.resource_url}
          resizeMode="cover"
          label={advert.title || '活动'}
          onPress={() => onAdPress(advert)}
          style={styles.picture}
        />
      )),
    [adverts],
  );
  if (pages?.length === 0) return null;
  return <View style={styles.box}>{pages && <Swiper pages={pages} isLooping autoPlay={AUTOPLAY_INTERVAL} />}</View>;
});

const styles = Theme.createStyle({
  box: {
    width: Theme.SCREEN_WIDTH,
    height: HEIGHT,
    overflow: 'hidden',
    backgroundColor: Theme.companions.picture_ground,
  },
  picture: { width: Theme.SCREEN_WIDTH, height: HEIGHT },
});
