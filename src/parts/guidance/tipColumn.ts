import * as Theme from '@/components/theme/Theme';
import type { ScreenRect } from '@/components/base/measureOnScreen';

/** Height of a tip's arrow, gaps and button. */
const COLUMN_HEIGHT = 125;

/** The position of a tip's text: below and to the right of its target, unless there is no room. */
export const tipColumn = (target: ScreenRect, text: { width: number; height: number }, screen = screenSize) => {
  const centre = target.top + target.height / 2;
  const height = COLUMN_HEIGHT + text.height;
  const isUpward = centre + height > screen.height;
  const isLeftward = target.left + text.width > screen.width;
  return {
    isUpward,
    isLeftward,
    top: isUpward ? centre - height : centre,
    left: isLeftward ? target.left - text.width + target.width : target.left,
  };
};

/** Height of text and button, without an arrow. */
const WIDE_HEIGHT = 120;

/** Where there is no room beside the target, the text is placed directly below or above it, without an arrow. */
export const wideColumn = ({ top, height }: ScreenRect) => ({
  left: 0,
  right: 0,
  width: Theme.SCREEN_WIDTH,
  ...(top < Theme.SCREEN_HEIGHT / 2
    ? { top: Math.min(top + height + 12, Theme.SCREEN_HEIGHT - WIDE_HEIGHT), bottom: undefined }
    : { top: undefined, bottom: Theme.SCREEN_HEIGHT - top + 12 }),
});

export const arrowDisplay = Theme.isEnlarged ? 'none' : 'flex';

const screenSize = { width: Theme.SCREEN_WIDTH, height: Theme.SCREEN_HEIGHT };
