import { ApiClient } from '../../framework/api/ApiClient';
import { userEvents } from '../../framework/session/userEvents';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { chatSdk } from '../../platform/chat';
import type { ChatInstance } from '../../platform/chat/types';

let instance: ChatInstance | undefined;

/** The chat service's application id; 0 when the platform doesn't tell, which leaves chat switched off. */
export const getChatOptions = async (): Promise<{ SDKAppID: number }> => {
  const answer = await ApiClient.tencent_cloud.getConfigForAppId({}, { isSkipAuth: true }).catch(() => undefined);
  return { SDKAppID: answer?.data?.appid ?? 0 };
};

const renewChatOptions = async (): Promise<{ SDKAppID: number }> => {
  const options = await getChatOptions();
  if (options.SDKAppID) Store.update(STATEKEYS.TECENT_IM_OPTIONS, options);
  return options;
};

/**
 * Makes the one chat connection of the app. Signing in to it comes with the first screen that needs it. An
 * application id that the phone knows already isn't waited for again.
 */
export const initChatSDK = async (): Promise<ChatInstance> => {
  const renewal = renewChatOptions();
  const options = Store.get(STATEKEYS.TECENT_IM_OPTIONS) || (await renewal);
  instance = chatSdk.create(options);
  instance.on('SDK_READY', () => userEvents.emit('im_sdk_ready', undefined));
  return instance;
};

export const getChatManager = (): ChatInstance =>
  instance ?? chatSdk.create(Store.get(STATEKEYS.TECENT_IM_OPTIONS) ?? { SDKAppID: 0 });
