import type { videoRoutes } from '@/screens/video/routes';
import type { AreaOpenings } from './AreaOpenings';

export const videoOpenings = (): AreaOpenings<keyof typeof videoRoutes> => ({
  // It plays the list that it is opened from.
  ROUTES_VIDEO_PLAY_PAGE: { from: 'ROUTES_VIDEO_SEARCH_RESULT', tap: '裙女' },
  ROUTES_VIDEO_SEARCH_RESULT: { keyword: '裙' },
});
