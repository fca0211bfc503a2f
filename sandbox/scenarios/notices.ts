import { sendEveryNotice } from '../world/messages/everyNotice';
import { announce, startCampaign } from '../world/notices';
import type { Scenario } from './index';

/** What the platform tells everybody at the start. */
export const notices: Record<string, Scenario> = {
  notice: announce,
  promote: startCampaign,
  'every-notice': sendEveryNotice,
};
