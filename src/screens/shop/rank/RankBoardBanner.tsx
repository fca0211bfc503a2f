import { Animated, Image, Text, View } from 'react-native';
import { TabRow } from '@/components/tabs/TabRow';
import { useTabs } from '@/components/tabs/TabSet';
import * as Theme from '@/components/theme/Theme';
import rank_banner from '@/components/vosk-img/rank_banner.png';
import { BarSpace, BgHeight, MoveY } from './sizes';

interface Props {
  intro: string;
  scrollY: Animated.Value;
  /** The header has the tabs then. */
  isFolded: boolean;
}

const TAB_WIDTH = Math.min(104, (Theme.SCREEN_WIDTH - 32) / 3);

/**
 * Lies over the boards and scrolls away with their first rows. The part that stays becomes the header's red background.
 */
export const RankBoardBanner = ({ intro, scrollY, isFolded }: Props) => {
  const { tabs } = useTabs();
  const interpolateFold = (...outputRange: number[]) =>
    scrollY.interpolate({ inputRange: [0, MoveY], outputRange, extrapolate: 'clamp' });
  return (
    <>
      <Animated.View
        pointerEvents="box-none"
        style={[styles.banner, { transform: [{ translateY: interpolateFold(0, -MoveY) }] }]}
      >
        <View pointerEvents="none" style={styles.picture}>
          <Image source={rank_banner} resizeMode="cover" aria-label="档口排行榜" style={styles.picture} />
          {!Theme.isEnlarged && <Text style={styles.intro}>{intro}</Text>}
        </View>
        {!isFolded && tabs.length > 1 && (
          <View style={[styles.pill, { width: tabs.length * TAB_WIDTH }]}>
            {tabs.slice(1).map(({ key }, index) => (
              <View key={key} style={[styles.divider, { left: (index + 1) * TAB_WIDTH }]} />
            ))}
            <TabRow
              contentContainerStyle={styles.tabs}
              itemStyle={styles.tab}
              itemTextStyle={styles.label}
              itemActiveTextStyle={styles.activeLabel}
              activeBarWrapperStyle={styles.markPlace}
              activeBarStyle={styles.mark}
            />
          </View>
        )}
      </Animated.View>
      <Animated.View style={[styles.bar, { opacity: interpolateFold(0, 1) }]} />
    </>
  );
};

const styles = Theme.createStyle({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: BgHeight,
    alignItems: 'center',
    backgroundColor: Theme.companions.wine,
  },
  picture: { width: '100%', height: BgHeight },
  intro: {
    position: 'absolute',
    left: 24,
    // Between the banner's title and the tabs, also where the banner is lower.
    bottom: Math.min(56, BgHeight - 143),
    // Leaves the banner's drawing free.
    width: Math.min(164, 0.437 * Theme.SCREEN_WIDTH),
    height: 33,
    fontSize: 8,
    lineHeight: 11,
    color: Theme.color_background,
    opacity: 0.8,
  },
  pill: {
    position: 'absolute',
    bottom: 8,
    height: 38,
    borderRadius: 19,
    overflow: 'hidden',
    backgroundColor: '#F62121',
  },
  divider: { position: 'absolute', top: 8, width: 1, height: 22, backgroundColor: '#D60909' },
  tabs: { paddingHorizontal: 0 },
  tab: { width: TAB_WIDTH, height: 38, paddingHorizontal: 0 },
  label: {
    width: Math.min(80, TAB_WIDTH),
    fontSize: Theme.isEnlarged ? 12 : 14,
    lineHeight: 20,
    textAlign: 'center',
    color: Theme.alpha(Theme.color_background, 0.9),
  },
  activeLabel: { fontSize: Theme.isEnlarged ? 12 : 15, fontWeight: '700', color: Theme.color_background },
  markPlace: { bottom: 3 },
  mark: { width: Math.min(94, TAB_WIDTH - 2), height: 32, borderRadius: 16, backgroundColor: Theme.companions.wine },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: BarSpace,
    backgroundColor: '#F40E0E',
    pointerEvents: 'none',
  },
});
