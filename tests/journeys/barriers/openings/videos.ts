import type { videoRoutes } from '../../../../src/screens/video/routes';
import type { AreaOpenings } from './AreaOpenings';

export const videoOpenings = (): AreaOpenings<keyof typeof videoRoutes> => ({
  ROUTES_VIDEO_PLAY_PAGE: { index: 0, videoFrom: 'search' },
  ROUTES_VIDEO_SEARCH_RESULT: { keyword: '裙' },
});
