/** A drag of the pager, in points. */
export interface Drag {
  /** From the page's resting position. */
  distance: number;
  /** The direction of a quick move, 0 for none. */
  flick: -1 | 0 | 1;
  /** Milliseconds. */
  time: number;
}

/** Between two events of a scroll, 16 ms apart. */
const FLICK_STEP = 20;
/** The least distance that turns the page, as a share of its height. */
const MIN_DISTANCE = 0.35;
/** Points per millisecond, averaged over the drag. */
const MIN_VELOCITY = 0.5;

export const flickDirection = (step: number, last: Drag['flick']): Drag['flick'] =>
  Math.abs(step) < FLICK_STEP ? last : step > 0 ? 1 : -1;

/** The page after a drag: the next, the previous or the same one. */
export const pageAfterDrag = (page: number, pages: number, height: number, { distance, flick, time }: Drag): number => {
  const direction = Math.sign(distance);
  const isQuick = flick === direction || Math.abs(distance) > MIN_VELOCITY * time;
  const isTurned = direction !== 0 && (Math.abs(distance) > MIN_DISTANCE * height || isQuick);
  return Math.max(0, Math.min(isTurned ? page + direction : page, pages - 1));
};

/** The visible page and its neighbours, which preload their first frame. */
export const pagesAround = (page: number, pages: number): number[] =>
  [page - 1, page, page + 1].filter((index) => index >= 0 && index < pages);
