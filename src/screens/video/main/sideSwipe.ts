export type VideoTab = 'followed' | 'recommended';

interface Swipe {
  tab: VideoTab;
  /** Distances in points, speed in points per millisecond. */
  dx: number;
  vx: number;
  width: number;
}

const MIN_DISTANCE = 0.35;
const MIN_VELOCITY = 0.8;
/** Points that a finger moves at least in a swipe; less is a tap. */
const TOUCH_SLOP = 8;
const MAX_SLOPE = Math.tan((20 * Math.PI) / 180);

/** Whether a finger swipes between the tabs, and not up or down through the videos. */
export const isHorizontalSwipe = ({ dx, dy }: { dx: number; dy: number }): boolean =>
  Math.abs(dx) > TOUCH_SLOP && Math.abs(dy) <= Math.abs(dx) * MAX_SLOPE;

/** How far the tabs move with the finger: only towards the other tab. */
export const stripOffset = (tab: VideoTab, dx: number): number => (dx > 0 === (tab === 'recommended') ? dx : 0);

/** Where a released swipe leads: to the other tab, from a video to its stall, or nowhere. */
export const swipeTarget = ({ tab, dx, vx, width }: Swipe): VideoTab | 'stall' => {
  const isDeliberate = Math.abs(dx) > MIN_DISTANCE * width || (Math.abs(vx) >= MIN_VELOCITY && vx > 0 === dx > 0);
  if (!isDeliberate) return tab;
  if (dx > 0) return 'followed';
  return tab === 'recommended' ? 'stall' : 'recommended';
};
