export type VideoTab = 'followed' | 'recommended';

interface Swipe {
  tab: VideoTab;
  /** In points, and in points a millisecond. */
  dx: number;
  vx: number;
  width: number;
}

const MIN_DISTANCE = 0.35;
const MIN_VELOCITY = 0.8;
/** A thumb on a button trembles by less. */
const TOUCH_SLOP = 8;
const MAX_SLOPE = Math.tan((20 * Math.PI) / 180);

/** Whether a finger goes aside, and not through the videos. */
export const isHorizontalSwipe = ({ dx, dy }: { dx: number; dy: number }): boolean =>
  Math.abs(dx) > TOUCH_SLOP && Math.abs(dy) <= Math.abs(dx) * MAX_SLOPE;

/** The strip follows a finger only towards the other tab. */
export const stripOffset = (tab: VideoTab, dx: number): number => (dx > 0 === (tab === 'recommended') ? dx : 0);

/** Where a released swipe leads: to the other tab, from a video to its stall, or nowhere. */
export const swipeTarget = ({ tab, dx, vx, width }: Swipe): VideoTab | 'stall' => {
  const isDeliberate = Math.abs(dx) > MIN_DISTANCE * width || (Math.abs(vx) >= MIN_VELOCITY && vx > 0 === dx > 0);
  if (!isDeliberate) return tab;
  if (dx > 0) return 'followed';
  return tab === 'recommended' ? 'stall' : 'recommended';
};
