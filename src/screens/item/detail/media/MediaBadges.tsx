/*
 * Draws the goods' badges below each other at the left edge of the picture, in the order in which
 * `badgesOf` returns them.
 */
import { Image } from 'react-native';
import * as Theme from '@/components/theme/Theme';
import { badgesOf } from '@/parts/goods/card/cardMarks';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';

/** Below the header's buttons. */
const FIRST_TOP = Theme.TOP_OFFSET + 44;
/**
 * From top to top: 30 for the badge and 4 for the gap, so the third starts 68 below the first.
 */
const STEP = 34;

export const MediaBadges = ({ goods }: { goods: Partial<LoadedGoods> }) =>
  badgesOf(goods).map(({ name, picture, width }, index) => (
    <Image key={name} alt={name} source={picture} style={[styles.badge, { top: FIRST_TOP + index * STEP, width }]} />
  ));

const styles = Theme.createStyle({
  badge: { position: 'absolute', left: 0, height: 30 },
});
