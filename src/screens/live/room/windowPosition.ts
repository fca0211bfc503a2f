import * as Theme from '@/components/theme/Theme';

export interface WindowPosition {
  x: number;
  y: number;
}

export const hoverWidth = 100;
export const hoverHeight = 175;

const SIDE = 30;
const FOOT = 60;
/** The height of the bar with the main buttons at the foot of goods pages. */
const BAR = 48 + Theme.BOTTOM_OFFSET;
/** Between the window and the buttons below it. */
const GAP = 8;

/** Keeps the window fully on the screen, so that it can always be dragged and closed. */
export const clampToScreen = ({ x, y }: WindowPosition): WindowPosition => ({
  x: Math.max(0, Math.min(x, Theme.SCREEN_WIDTH - hoverWidth)),
  y: Math.max(Theme.TOP_OFFSET, Math.min(y, Theme.SCREEN_HEIGHT - Theme.BOTTOM_OFFSET - hoverHeight)),
});

/** At the lower right, and above the buttons that people came for. */
export const initialPosition: WindowPosition = {
  x: Theme.SCREEN_WIDTH - SIDE - hoverWidth,
  y: Theme.SCREEN_HEIGHT - Math.max(FOOT, BAR + GAP) - hoverHeight,
};
