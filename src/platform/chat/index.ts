import type { ChatSdk } from './types';

/**
 * Both ways to chat are loaded with the first login only. The variable stands here in full, so that a build for the
 * real platform leaves the sandbox's way out.
 */
export const chatSdk: ChatSdk = {
  create: async ({ SDKAppID, sandbox }) => {
    if (process.env.EXPO_PUBLIC_GATEWAY) return (await import('./tencentChat')).createTencentChat(SDKAppID);
    return (await import('./socketLine')).createSocketChat(sandbox);
  },
};
