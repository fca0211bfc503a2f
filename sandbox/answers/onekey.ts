import { openTicket } from '../world/uploadJobs';
import { uploadChoices, uploadTools } from '../world/uploadTools';
import { signedIn, type Answers } from './answer';

export const onekey: Answers<'onekey'> = {
  getUserOnekeyConfig: (world, { channel }, { user }) => {
    const isMeant = (entry: { channel: number }): boolean => !channel || entry.channel === Number(channel);
    return {
      configs: user ? [...uploadChoices(world, user).values()].filter(isMeant) : [],
      tools: uploadTools.filter(isMeant),
    };
  },
  setUserOnekeyConfig: (world, { channel, tool_id, upload_type }, caller) => {
    uploadChoices(world, signedIn(caller)).set(channel, { channel, tool_id, upload_type });
  },

  getAccessToken: (world, _params, caller) => ({ token: openTicket(world, signedIn(caller)) }),
  getSuperBossSign: (world) => ({ sign: 'sandbox', timestamp: world.clock.now() }),
  getMiaoShouUploadLink: (world, { voskGids, msToPlatform }, caller) => {
    const query = `toPlatform=${msToPlatform}&itemIds=${voskGids.join(',')}`;
    return { iframeUrl: `/pages/miaoshou?${query}&token=${openTicket(world, signedIn(caller))}` };
  },
};
