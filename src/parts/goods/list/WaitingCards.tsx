import { View } from 'react-native';
import { ImageExtra } from '@/components/image/ImageExtra';
import { Skeleton, SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import layout, { cardHeight, cardWidth } from '@/utils/item/GoodsCardLayout';

/** Enough to fill the screen. */
const CARDS = 2 * Math.ceil(Theme.SCREEN_HEIGHT / cardHeight);

interface Props {
  /** The picture of a goods that is already known. */
  picture?: string;
}

/** Placeholders for the first goods. */
export const WaitingCards = ({ picture }: Props) => (
  <SkeletonPage style={styles.cards}>
    {Array.from({ length: CARDS }, (_, place) => (
      <View key={place} style={layout.card}>
        <Skeleton>
          {picture && place === 0 ? (
            <ImageExtra source={picture} resizeMode="cover" style={styles.picture} />
          ) : (
            <SkeletonBlock style={styles.picture} />
          )}
          <View style={layout.caption}>
            <SkeletonLine weights={100} style={styles.line} />
            <SkeletonLine weights={64} style={styles.line} />
            <SkeletonLine weights={40} />
          </View>
        </Skeleton>
      </View>
    ))}
  </SkeletonPage>
);

const styles = Theme.createStyle({
  cards: { width: Theme.SCREEN_WIDTH, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  picture: { width: cardWidth, height: cardWidth, borderRadius: 0 },
  line: { marginBottom: 8 },
});
