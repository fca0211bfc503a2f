/** The downward distance that triggers a refresh, and how much further the indicator still follows. */
export const DEFAULT_DRAG_THRESHOLD = 160;
export const MAX_EXCEL_DRAG_DISTANCE = 240;
/** Duration of resetting and hiding, in milliseconds. */
export const ANIMATE_DURAION = 220;
/** Up to the threshold the indicator moves by the dragged distance divided by this. */
export const SLOW_FACTOR = 3;
export const INIT_TOP_OFFSET = 0;
/** Diameters of the indicator. */
export const MAX_LOADING_RECT = 50;
export const MIN_LOADING_RECT = 0;
export const INIT_LOADING_RECT = MIN_LOADING_RECT;
/** The part of the animation that is played by the drag. */
export const LOADING_RANGE = [0, 0.6] as const;
export const LOADING_RANGE_DELTA = LOADING_RANGE[1] - LOADING_RANGE[0];
export const DEFAULT_LOTTIE_SPEED = 2;
/** Milliseconds that returning to the threshold takes at most. */
export const MAX_LOADING_BOUNCE_DURATION = 48;

const FAR_FACTOR = 9;
const BOUNCE_FACTOR = 110;

export interface Indicator {
  top: number;
  diameter: number;
  progress: number;
}

const clamp = (value: number, least: number, most: number): number => Math.min(Math.max(value, least), most);

/** The distances of one pull-to-refresh list. */
export const createPullMeasures = (offset: number, dragThreshold: number) => {
  const longestDrag = dragThreshold + MAX_EXCEL_DRAG_DISTANCE;
  const restTop = offset + INIT_TOP_OFFSET;
  return {
    dragThreshold,
    restTop,
    refreshTop: dragThreshold / SLOW_FACTOR + restTop,

    /** The indicator after a drag from `last` to `drag`; undefined outside the range of a pull. */
    moveIndicator(indicator: Indicator, last: number, drag: number): Indicator | undefined {
      if (drag < 0 || drag > longestDrag) return undefined;
      const delta = Math.round(drag) - Math.round(last);
      const isFar = drag > dragThreshold && drag < longestDrag;
      const grown = indicator.diameter + (delta * MAX_LOADING_RECT) / dragThreshold;
      return {
        top: Math.max(indicator.top + delta / (isFar ? FAR_FACTOR : SLOW_FACTOR), restTop),
        diameter: drag > dragThreshold ? MAX_LOADING_RECT : clamp(grown, MIN_LOADING_RECT, MAX_LOADING_RECT),
        progress: (LOADING_RANGE_DELTA * drag) / longestDrag + LOADING_RANGE[0],
      };
    },

    bounceTime(drag: number): number {
      const part = (drag - dragThreshold) / (longestDrag - dragThreshold);
      return Math.min(MAX_LOADING_BOUNCE_DURATION, part * BOUNCE_FACTOR);
    },
  };
};
