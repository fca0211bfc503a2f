import { View } from 'react-native';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import { cardWidth } from '@/utils/item/GoodsCardLayout';

/**
 * Shown until a video's first frame. It is the enlarged picture of the goods card, which is often cached: a larger one
 * would take as long as the video.
 */
export const VideoPoster = ({ source }: { source: string }) => (
  <View pointerEvents="none" style={styles.place}>
    <ImageExtra source={source} placeholderColor="#000" style={styles.picture} />
  </View>
);

const styles = Theme.createStyle({
  place: { ...Theme.absoluteFillObject, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  picture: { width: cardWidth, height: cardWidth, transform: [{ scale: Theme.SCREEN_WIDTH / cardWidth }] },
});
