/*
 * Answers the request for the chat configuration with a fixed app id.
 */
import type { Answers } from './answer';

export const tencent_cloud: Answers<'tencent_cloud'> = {
  getConfigForAppId: () => ({ appid: 1400000001 }),
};
