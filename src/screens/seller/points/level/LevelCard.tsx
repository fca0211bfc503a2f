import { ImageBackground, Text, View } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import type { PointsInfo, PointsLevel } from '@/framework/api/records/points';
import { ClearingNote } from '@/parts/points/ClearingNote';
import { EarnButton } from '@/parts/points/EarnButton';
import { ExchangeTip } from './ExchangeTip';
import { tierOf } from './levelTiers';
import { levelProgress } from './levelProgress';

interface Props {
  name: string;
  points: PointsInfo;
  /** Absent until they are known. */
  levels?: readonly PointsLevel[];
  isTipShown: boolean;
  onTip: () => void;
}

/** A stall's level, and the points it can spend. */
export const LevelCard = ({ name, points, levels, isTipShown, onTip }: Props) => {
  const { level, accumulatedPoints, currentPoints, shopID } = points;
  const { badge, ground, bar, text } = tierOf(level);
  const { ratio, remaining } = levelProgress(points, levels ?? []);
  const nextLevelText = remaining === undefined ? '已是最高等级' : `距离下一等级还需${remaining}分`;
  return (
    <View style={styles.card}>
      <ImageBackground source={ground} resizeMode="stretch" imageStyle={styles.ground} style={styles.top}>
        <View style={styles.standing}>
          <Text numberOfLines={Theme.nameLines} style={styles.name}>
            {name}
          </Text>
          <View style={styles.levels}>
            <Text style={[styles.level, { backgroundColor: bar }]}>L{level}</Text>
            <View style={styles.bar}>
              <View style={[styles.done, { width: `${ratio * 100}%`, backgroundColor: bar }]} />
            </View>
            <Text style={[styles.level, styles.next]}>L{level + 1}</Text>
          </View>
          <Text style={styles.growth}>
            成长值: <Text style={styles.grown}>{accumulatedPoints}</Text>
            {levels && ` (${nextLevelText})`}
          </Text>
        </View>
        <ImageBackground source={badge} style={styles.badge}>
          <Text style={[styles.badgeText, { color: text }]}>L{level}</Text>
        </ImageBackground>
      </ImageBackground>
      <View style={styles.bottom}>
        <View style={styles.words}>
          <View style={styles.line}>
            <Text style={styles.label}>可用积分:</Text>
            <Text style={styles.amount}>{currentPoints}</Text>
            <ExchangeTip isShown={isTipShown} onPress={onTip} />
          </View>
          <ClearingNote points={currentPoints} />
        </View>
        <EarnButton shopId={shopID} />
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  // The tip overlaps everything below.
  card: { zIndex: 1, margin: 12, marginHorizontal: 16, borderRadius: 12, backgroundColor: Theme.color_background },
  top: { minHeight: 120, flexDirection: 'row', paddingTop: 14, paddingBottom: 12, paddingHorizontal: 16 },
  // Without these the background would have its file's size.
  ground: { width: 'auto', height: 'auto' },
  standing: { flex: 1, justifyContent: 'space-between' },
  name: { fontSize: Theme.smallerIfEnlarged(20), lineHeight: 28, fontWeight: '700', color: Theme.color_background },
  levels: { flexDirection: 'row', alignItems: 'center' },
  level: {
    flexShrink: 0,
    paddingHorizontal: 7,
    borderRadius: 9,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    overflow: 'hidden',
    color: Theme.color_base_,
  },
  next: { backgroundColor: Theme.color_gray },
  bar: {
    width: Theme.halfIfEnlarged(130),
    flexShrink: 1,
    height: 6,
    marginHorizontal: 8,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: Theme.alpha(Theme.color_background, 0.3),
  },
  done: { height: 6, borderRadius: 3 },
  // The text that loads later may need more lines.
  growth: {
    minHeight: Theme.isEnlarged ? 54 : Theme.SCREEN_WIDTH < 360 ? 36 : 18,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.color_background,
  },
  grown: { fontSize: 14, fontWeight: '700' },
  badge: {
    width: Theme.halfIfEnlarged(54),
    height: Theme.halfIfEnlarged(62),
    marginLeft: 8,
    marginRight: Theme.halfIfEnlarged(7),
    alignItems: 'center',
    justifyContent: 'center',
  },
  badgeText: { fontSize: Theme.halfIfEnlarged(20), lineHeight: 26, fontWeight: '700' },
  bottom: {
    minHeight: 68,
    flexDirection: 'row',
    flexWrap: Theme.rowWrap,
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  words: { flex: 1, flexBasis: Theme.isEnlarged ? 120 : 0, zIndex: 1 },
  line: { zIndex: 1, flexDirection: 'row', alignItems: 'center', flexWrap: Theme.rowWrap },
  label: { fontSize: 14, lineHeight: 20, color: Theme.color_base_ },
  amount: {
    marginLeft: 8,
    fontSize: 24,
    lineHeight: 32,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: Theme.color_theme_darker,
  },
});
