/*
 * Draws a topic as a card as wide as the screen, and `WaitingTopics` draws its placeholder with
 * the same card and banner styles, so the two keep the same measures. The picture is the part that
 * can be pressed. Its label already contains the title and the number of views, which is why the
 * visible title and count are hidden from screen readers.
 */
import { Text, View } from 'react-native';
import type { SpecialTopic } from '@/framework/api/records/advert';
import { Navigator } from '@/framework/navigation/Navigator';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { ImageExtra } from '../image/ImageExtra';
import { SkeletonBlock, SkeletonPage } from '../skeleton/Skeleton';
import { SkeletonLine } from '../skeleton/SkeletonLine';
import { SkeletonRows } from '../skeleton/SkeletonRows';
import * as Theme from '../theme/Theme';
import { isHotTopic } from './isHotTopic';
import { layerPadding, topiceLayerWidth, topicImageHeight } from './topicSizes';

export interface TopicBlockProps {
  topic: SpecialTopic;
  isLast?: boolean;
}

/** A special topic: its banner, which opens the page, with its title below. */
export const TopicBlock = ({ topic }: TopicBlockProps) => {
  const { img, url, title, check_num } = topic;
  // A count that is missing, 0 or not a number gives an empty text, which also hides the badge.
  // With 42 views the label becomes the title followed by `，42人看过`.
  const views = Number(check_num) > 0 ? `，${check_num}人看过` : '';
  // The page's title is chosen at the press, not while rendering, so it follows the site that is
  // current then.
  const open = (): void => Navigator.to('ROUTES_VOSK_WEBVIEW', { url, title: isHotTopic() ? '电商热款' : '热门专题' });
  return (
    <View style={styles.card}>
      <View style={styles.banner}>
        <ImageExtra
          source={img}
          resizeMode="cover"
          label={`${title || '专题'}${views}`}
          onPress={open}
          style={styles.picture}
        />
        {views !== '' && (
          <View aria-hidden pointerEvents="none" style={styles.views}>
            <ZIcon type={GLYPHS.views} size={12} color="#FFFFFF" style={styles.eye} />
            <Text style={[Theme.commonStyles.font_brief_invert, styles.count]}>{check_num}</Text>
          </View>
        )}
      </View>
      {Boolean(title) && (
        <Text aria-hidden style={[Theme.commonStyles.top_view_title, styles.title]}>
          {title}
        </Text>
      )}
    </View>
  );
};

/** The height of a picture and its title, including the gap between two topics. */
const HEIGHT = topicImageHeight + 78;

/** Placeholders for the first topics. */
export const WaitingTopics = () => (
  <SkeletonPage>
    <SkeletonRows height={HEIGHT} style={styles.card}>
      <>
        <SkeletonBlock style={styles.banner} />
        <SkeletonLine weights={45} style={styles.waitingTitle} />
      </>
    </SkeletonRows>
  </SkeletonPage>
);

/**
 * Banner and picture share this size, so the picture fills the banner, whose `overflow` clips it
 * to the round corners.
 */
const picture = { width: topiceLayerWidth, height: topicImageHeight };

/**
 * `HEIGHT` depends on these values: its 78 is the card's margin of 8, its padding of 2 × 16, the
 * title's margin of 16 and one line of 22. Change them together.
 */
const styles = Theme.createStyle({
  card: {
    width: Theme.SCREEN_WIDTH,
    marginTop: layerPadding,
    paddingHorizontal: 16,
    paddingVertical: 16,
    backgroundColor: Theme.color_background,
  },
  banner: { ...picture, borderRadius: 5, overflow: 'hidden' },
  picture,
  views: {
    position: 'absolute',
    left: 7,
    bottom: 8,
    flexDirection: 'row',
    padding: 6,
    borderRadius: 2,
    backgroundColor: 'rgba(0, 0, 0, 0.64)',
  },
  eye: { marginTop: 1 },
  count: { marginLeft: 6 },
  title: { marginTop: 16, fontWeight: '700' },
  waitingTitle: { height: 22, marginTop: 16 },
});
