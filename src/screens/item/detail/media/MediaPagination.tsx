/*
 * Shows where the user is among the video and the pictures, and lets them jump between the two
 * kinds. The current page comes from the parent and a press only reports the wanted page back, so
 * tabs and dots follow the swiper instead of keeping a page of their own. The single state kept
 * here is the position of the sliding highlight.
 */
import { useEffect, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { hasNativeDriver } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';

interface Props {
  /**
   * Counted over all pages, with the video's included.
   */
  page: number;
  /**
   * Counts the pictures alone, without the video's page.
   */
  pictureCount: number;
  hasVideo: boolean;
  onPress: (page: number) => void;
}

const VIDEO_PAGE = 0;

/** Tabs for video and pictures, and dots for the current picture. */
export const MediaPagination = ({ page, pictureCount, hasVideo, onPress }: Props) => {
  // With a video, page 3 is picture 2, counted from 0, and page 0 gives -1, for which no dots are
  // drawn.
  const picture = hasVideo ? page - 1 : page;
  // The outer view spans the width but takes no touches itself, so swipes beside the tabs still
  // reach the picture. The row of dots stays even when empty, so the tabs keep their height.
  return (
    <View pointerEvents="box-none" style={styles.place}>
      {hasVideo && <MediaTabs isOnVideo={page === VIDEO_PAGE} onPress={onPress} />}
      <View pointerEvents="none" style={styles.dots}>
        {picture >= 0 &&
          pictureCount > 1 &&
          Array.from({ length: pictureCount }, (_, index) => (
            <View key={index} style={[styles.dot, index === picture && styles.activeDot]} />
          ))}
      </View>
    </View>
  );
};

const MediaTabs = ({ isOnVideo, onPress }: { isOnVideo: boolean; onPress: (page: number) => void }) => {
  // The function makes one value for the component's life. It starts at the active tab, so nothing
  // slides on mounting.
  const [position] = useState(() => new Animated.Value(isOnVideo ? 0 : 1));
  useEffect(() => {
    const slide = Animated.timing(position, {
      toValue: isOnVideo ? 0 : 1,
      duration: Theme.motion.fold,
      easing: Theme.motion.curve,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    });
    slide.start();
    // If the page changes during a slide, the old one stops and the next starts from where the
    // highlight is.
    return () => slide.stop();
  }, [isOnVideo, position]);
  // The second tab lies one tab and one gap further: 48 + 8 = 56.
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, TAB_WIDTH + GAP] });

  return (
    <View role="tablist" style={styles.tabs}>
      <Animated.View style={[styles.highlight, { transform: [{ translateX }] }]} />
      {['视频', '图片'].map((name, index) => {
        // The first tab is active on the video, the second on any picture. The index is also the
        // page to go to: 0 is the video and 1 the first picture, whichever picture was seen last.
        const isActive = (index === VIDEO_PAGE) === isOnVideo;
        const color = isActive ? Theme.color_theme_darker : Theme.color_background;
        return (
          <PressArea
            key={name}
            role="tab"
            aria-label={name}
            aria-selected={isActive}
            hitSlop={{ top: 10, bottom: 10 }}
            onPress={() => onPress(index)}
            style={styles.tab}
          >
            {index === VIDEO_PAGE && <ZIcon type={GLYPHS.play} size={9} color={color} marginRight={3} />}
            <Text style={[styles.name, { color }]}>{name}</Text>
          </PressArea>
        );
      })}
    </View>
  );
};

const TAB_WIDTH = 48;
const GAP = 8;
const RIM = 2;

/**
 * The tabs are 2 × 48 + 8 + 2 × 2 = 108 wide. The highlight needs `RIM` as its own offset, because
 * padding doesn't move an absolutely placed child.
 */
const styles = Theme.createStyle({
  place: {
    position: 'absolute',
    bottom: 8,
    left: 0,
    right: 0,
    // Fixed, because the tabs appear later than the dots, once the video is known.
    height: 40,
    alignItems: 'center',
    justifyContent: 'flex-end',
    // The round button at the right needs its room.
    ...(Theme.isEnlarged && { left: 8, alignItems: 'flex-start' }),
  },
  tabs: {
    flexDirection: 'row',
    gap: GAP,
    width: 2 * TAB_WIDTH + GAP + 2 * RIM,
    padding: RIM,
    borderRadius: 14,
    backgroundColor: Theme.alpha(Theme.color_theme_darker, 0.6),
  },
  highlight: {
    position: 'absolute',
    top: RIM,
    left: RIM,
    width: TAB_WIDTH,
    height: 24,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
  },
  tab: { width: TAB_WIDTH, height: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 12, fontWeight: '600' },
  dots: { height: 4, marginTop: 8, flexDirection: 'row', gap: 4 },
  dot: { width: 12, height: 4, borderRadius: 2, backgroundColor: Theme.alpha(Theme.color_base, 0.45) },
  activeDot: { backgroundColor: Theme.color_theme },
});
