export type VideoTab = 'followed' | 'recommended';

interface Swipe {
  tab: VideoTab;
  /** In points, and in points a millisecond. */
  dx: number;
  vx: number;
  width: number;
}

const FAR = 0.35;
const FAST = 0.8;
/** A thumb on a button trembles by less. */
const TREMBLE = 8;
const FLAT = Math.tan((20 * Math.PI) / 180);

/** Whether a finger goes aside, and not through the videos. */
export const isAside = ({ dx, dy }: { dx: number; dy: number }): boolean =>
  Math.abs(dx) > TREMBLE && Math.abs(dy) <= Math.abs(dx) * FLAT;

/** The strip follows a finger only towards the other tab. */
export const stripMove = (tab: VideoTab, dx: number): number => (dx > 0 === (tab === 'recommended') ? dx : 0);

/** Where a released swipe leads: to the other tab, from a video to its stall, or nowhere. */
export const targetOf = ({ tab, dx, vx, width }: Swipe): VideoTab | 'stall' => {
  const isMeant = Math.abs(dx) > FAR * width || (Math.abs(vx) >= FAST && vx > 0 === dx > 0);
  if (!isMeant) return tab;
  if (dx > 0) return 'followed';
  return tab === 'recommended' ? 'stall' : 'recommended';
};
