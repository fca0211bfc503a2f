import * as Theme from '@/components/theme/Theme';

export const padding = 14;
export const liveItemWidth = Theme.SCREEN_WIDTH - 2 * padding;

/** The card of a room that is on air. */
export const roomCard = {
  width: liveItemWidth,
  height: 0.97 * liveItemWidth,
  marginHorizontal: padding,
  marginBottom: 12,
  borderRadius: 12,
  overflow: 'hidden',
} as const;

export const promoteItemHeight = 0.318 * liveItemWidth;
