import { apiMap } from '@/framework/api/apiMap';
import type { liveRoutes } from '@/screens/live/routes';
import type { AreaOpenings, Finder } from './AreaOpenings';

const REPLAY = 4206;

export const liveOpenings = async ({ ask }: Finder): Promise<AreaOpenings<keyof typeof liveRoutes>> => ({
  ROUTES_LIVE_INTRO: await ask(apiMap.live.getNewLiveDesc, { live_id: REPLAY }),
  ROUTES_OLD_LIVE_INTRO: { id: 4201 },
});
