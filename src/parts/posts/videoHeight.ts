import * as Theme from '@/components/theme/Theme';

export const VIDEO_WIDTH = Theme.SCREEN_WIDTH - 32;
const VIDEO_HEIGHT = 0.56 * VIDEO_WIDTH;

/**
 * Landscape videos keep their aspect ratio, portrait ones get a square. The platform doesn't know the size of every
 * video.
 */
export const videoHeight = (resolution: string | null | undefined): number => {
  const [width, height] = (resolution ?? '').split('x').map(Number);
  return VIDEO_WIDTH * Math.min(Number(height) / Number(width), 1) || VIDEO_HEIGHT;
};
