import * as Theme from '@/components/theme/Theme';

/** The height of the pictures and the video: square on phones of the usual width. */
export const MEDIA_HEIGHT = Math.min(Theme.SCREEN_WIDTH, 375);
