import type { ChatSdk } from './types';

/**
 * Either implementation is loaded only at the first login. The variable is written out in full in the condition, so
 * that the bundler leaves the unused implementation out of the build.
 */
export const chatSdk: ChatSdk = {
  create: async ({ SDKAppID, sandbox }) =>
    process.env.EXPO_PUBLIC_GATEWAY
      ? (await import('./tencentChat')).createTencentChat(SDKAppID)
      : (await import('./socketChat')).createSocketChat(sandbox),
};
