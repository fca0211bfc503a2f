/*
 * Gathers badges, page indicators, the back-to-top button, tab bar icons and skeletons as
 * catalogue stories. Counts and Places keep a number in state that a button moves on, so that the
 * indicator can be watched changing; the remaining samples are fixed. Stories that need several
 * states at once draw them side by side.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BaseBubble } from '../badge/BaseBubble';
import { NumberBubble } from '../badge/NumberBubble';
import { Button } from '../form/Button';
import { Fabs } from '../indicator/Fabs';
import { LinerIndicator } from '../indicator/LinerIndicator';
import { ScrollTopButton } from '../indicator/ScrollTopButton';
import { SwiperDot, SwiperDotV2 } from '../indicator/SwiperDot';
import { AutoSkeleton } from '../skeleton/AutoSkeleton';
import { Skeleton, SkeletonBlock } from '../skeleton/Skeleton';
import { SkeletonLine } from '../skeleton/SkeletonLine';
import { TabBarIcon } from '../tabbar/TabBarIcon';
import { TabBarLabel } from '../tabbar/TabBarLabel';
import { tabs } from '../tabbar/tabs';
import * as Theme from '../theme/Theme';
import type { Story } from './Story';

const Counts = () => {
  // Two presses lead from 98 over 99 to 100, which shows the bubble on both sides of the step to
  // three digits.
  const [count, setCount] = useState(98);
  return (
    <View style={styles.row}>
      <NumberBubble count={count} />
      <BaseBubble text="新" />
      <View style={styles.corner}>
        <Fabs number={3} />
      </View>
      <View style={styles.corner}>
        <Fabs style={styles.dot} />
      </View>
      <Button onPress={() => setCount(count + 1)}>加一</Button>
    </View>
  );
};

const Places = () => {
  const [index, setIndex] = useState(0);
  // The remainder wraps the index from 3 back to 0; its divisor must equal the indicator's length,
  // or the index would leave the range or skip places.
  return (
    <View style={styles.row}>
      <LinerIndicator width={120} length={4} index={index} />
      <Button onPress={() => setIndex((index + 1) % 4)}>下一个</Button>
    </View>
  );
};

/**
 * There is no list to scroll here, so the ref callback reports an offset of 10,000 to the button
 * itself. React also calls the callback with null on detaching, hence the optional call. Without a
 * current position, or with 0, the position getter yields null, so the two samples in the story
 * show the button without and with a position.
 */
const BackToTop = ({ current }: { current?: number }) => (
  <View style={styles.list}>
    <ScrollTopButton
      ref={(button) => button?.onScroll(10_000)}
      onGetPosition={() => (current ? { current, total: 128 } : null)}
    />
  </View>
);

export const stories: Story[] = [
  { title: '角标', render: () => <Counts /> },
  {
    title: '轮播点',
    // The dots are ready-made elements, not components, so the same one can be placed several
    // times.
    render: () => (
      <View style={[styles.row, styles.onGrey]}>
        {SwiperDotV2.common}
        {SwiperDotV2.active}
        {SwiperDotV2.common}
        {SwiperDot.common}
        {SwiperDot.active}
      </View>
    ),
  },
  { title: '位置条', render: () => <Places /> },
  {
    title: '回到顶部',
    render: () => (
      <View style={styles.row}>
        <BackToTop />
        <BackToTop current={36} />
      </View>
    ),
  },
  {
    title: '标签栏图标',
    // Draws one row for focused tabs and one for unfocused ones. The names come from the keys of
    // tabs, so a new tab appears in both rows. TabBarIcon and TabBarLabel are called as functions
    // with positional arguments, the focus first.
    render: () =>
      [true, false].map((focused) => (
        <View key={String(focused)} style={[styles.row, styles.tabs]}>
          {Object.keys(tabs).map((type) => (
            <View key={type} style={styles.tab}>
              {TabBarIcon(focused, type, true)}
              {TabBarLabel(focused, type)}
            </View>
          ))}
        </View>
      )),
  },
  {
    title: '骨架',
    // A lone weight is the bar's width in percent, so 64 gives a shorter line than 100. The
    // weights 20, 30 and 50 share the 94 percent left by two gaps of 3: the last two round down to
    // 28 and 47, and the first takes the remaining 19.
    render: () => (
      <>
        <Skeleton>
          <SkeletonBlock style={styles.block} />
          <SkeletonLine weights={100} style={styles.line} />
          <SkeletonLine weights={64} style={styles.line} />
          <SkeletonLine weights={[20, 30, 50]} style={styles.line} />
        </Skeleton>
        <AutoSkeleton isShowSkeleton maxColumn={3} style={styles.rows} />
      </>
    ),
  },
];

/**
 * The height of 168 in rows gives AutoSkeleton something to measure: at its default of 28 a row, 6
 * rows fit.
 */
const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  corner: { width: 40, height: 40, backgroundColor: Theme.color_background_gray },
  dot: { top: 4, right: 4 },
  onGrey: { backgroundColor: Theme.color_gray },
  list: { width: 120, height: 80, backgroundColor: Theme.color_background_gray },
  tabs: { gap: 0, justifyContent: 'space-between' },
  tab: { width: 34, alignItems: 'center' },
  block: { width: 170, height: 170 },
  line: { width: 170, marginTop: 8 },
  rows: { height: 168, marginTop: 24 },
});
