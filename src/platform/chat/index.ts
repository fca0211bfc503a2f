import type { ChatSdk } from './types';

/**
 * Both ways to chat are loaded with the first login only. The variable stands here in full and decides between two
 * branches, so that the bundler leaves the sandbox's way out of a build for the real platform, and the other way round.
 */
export const chatSdk: ChatSdk = {
  create: async ({ SDKAppID, sandbox }) =>
    process.env.EXPO_PUBLIC_GATEWAY
      ? (await import('./tencentChat')).createTencentChat(SDKAppID)
      : (await import('./socketChat')).createSocketChat(sandbox),
};
