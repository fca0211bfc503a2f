import { sendEveryNotice } from '../world/messages/everyNotice';
import { announce, startCampaign } from '../world/notices';
import type { Scenario } from './index';

/** The notices that the app shows at its start. */
export const notices: Record<string, Scenario> = {
  notice: announce,
  promote: startCampaign,
  'every-notice': sendEveryNotice,
};
