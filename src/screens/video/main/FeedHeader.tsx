import { Animated, Image, Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { PageName } from '@/components/page/PageName';
import * as Theme from '@/components/theme/Theme';
import bottom_vignette from '@/components/vosk-img/bottom_vignette.png';
import { Navigator } from '@/framework/navigation/Navigator';
import { headerHeight } from '../headerHeight';
import type { VideoTab } from './sideSwipe';

interface Props {
  tab: VideoTab;
  /** 0 while the followed videos are shown, 1 while the recommended are. */
  position: Animated.Value;
  top: Animated.Value;
  canChangeCategories: boolean;
  onTab: (tab: VideoTab) => void;
  onLive: () => void;
  onSearch: () => void;
}

const [SMALL, LARGE] = Theme.isEnlarged ? [12, 14] : [16, 20];

const tabs: readonly { tab: VideoTab; name: string; sizes: number[] }[] = [
  { tab: 'followed', name: '关注', sizes: [LARGE, SMALL] },
  { tab: 'recommended', name: '推荐', sizes: [SMALL, LARGE] },
];

/** Floats over both tabs of the videos. */
export const FeedHeader = ({ tab: shown, position, top, canChangeCategories, onTab, onLive, onSearch }: Props) => (
  <Animated.View pointerEvents="box-none" style={[styles.header, { transform: [{ translateY: top }] }]}>
    <PageName>视频</PageName>
    <View style={styles.shade}>
      <Image source={bottom_vignette} resizeMode="stretch" style={styles.vignette} />
    </View>
    <View role="tablist" style={styles.tabs}>
      {tabs.map(({ tab, name, sizes }, index) => (
        <View key={tab} style={styles.tabPlace}>
          {index > 0 && <View style={styles.divider} />}
          <PressArea role="tab" aria-selected={tab === shown} onPress={() => onTab(tab)} style={styles.tab}>
            <Animated.Text
              style={[
                styles.name,
                tab === shown && styles.shownName,
                { fontSize: position.interpolate({ inputRange: [0, 1], outputRange: sizes }) },
              ]}
            >
              {name}
            </Animated.Text>
          </PressArea>
        </View>
      ))}
    </View>
    <PressArea aria-label="返回" onPress={() => Navigator.back()} style={styles.button}>
      <ZIcon type={GLYPHS.back} size={20} color={Theme.color_background} />
    </PressArea>
    <View style={styles.right}>
      {/* There is only room for one of the two buttons. */}
      {canChangeCategories ? (
        <PressArea hitSlop={{ top: 8, bottom: 8 }} onPress={() => Navigator.to('ROUTES_VIDEO_SELECT_CATEGORY')}>
          <Text style={[styles.word, Theme.isEnlarged && styles.narrowWord]}>更换类目</Text>
        </PressArea>
      ) : (
        <PressArea hitSlop={{ top: 8, bottom: 8, left: 12 }} onPress={onLive}>
          <Text style={styles.word}>直播</Text>
        </PressArea>
      )}
      <PressArea aria-label="搜索视频" onPress={onSearch} style={styles.button}>
        <ZIcon type={GLYPHS.search} size={20} color={Theme.color_background} />
      </PressArea>
    </View>
  </Animated.View>
);

const styles = Theme.createStyle({
  header: {
    ...Theme.overTop,
    height: headerHeight + 1,
    paddingTop: Theme.TOP_OFFSET,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: headerHeight + 40,
    opacity: 0.6,
    pointerEvents: 'none',
    transform: [{ rotate: '180deg' }],
  },
  vignette: { width: '100%', height: '100%' },
  tabs: {
    position: 'absolute',
    top: Theme.TOP_OFFSET,
    // Centred, or between the buttons on an enlarged display.
    left: Theme.isEnlarged ? 40 : 0,
    right: Theme.isEnlarged ? 74 : 0,
    height: 44,
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  tabPlace: { flexDirection: 'row', alignItems: 'center' },
  tab: { width: Theme.halfIfEnlarged(64), height: 44, alignItems: 'center', justifyContent: 'center' },
  name: { lineHeight: 28, color: Theme.alpha(Theme.color_background, 0.8) },
  shownName: { fontWeight: '700', color: Theme.color_background },
  divider: { width: 1, height: 14, backgroundColor: Theme.alpha(Theme.color_background, 0.5) },
  button: { width: Theme.isEnlarged ? 44 : 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  right: { flexDirection: 'row', alignItems: 'center' },
  word: { fontSize: 13, lineHeight: 28, color: Theme.color_background },
  /** Narrow, so that the words wrap to two lines. */
  narrowWord: { width: 26, fontSize: 12, lineHeight: 15 },
});
