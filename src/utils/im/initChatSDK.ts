import { ApiClient } from '../../framework/api/ApiClient';
import { userEvents } from '../../framework/session/userEvents';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

/** The chat service's application id; 0 when the platform doesn't tell, which leaves chat switched off. */
export const getChatOptions = async (): Promise<{ SDKAppID: number }> => {
  const answer = await ApiClient.tencent_cloud.getConfigForAppId({}, { isSkipAuth: true }).catch(() => undefined);
  return { SDKAppID: answer?.data?.appid ?? 0 };
};

/** The message centre follows who is signed in, and what the chat service knows of them. */
const refreshOnUserChange = (): void => {
  const refresh = (onlyMsgForIM: boolean) => (): void => {
    void import('../message/fetchMsgCaption').then(({ fetchMsgCaption }) =>
      fetchMsgCaption({ onlyMsgForIM, isSilent: true }),
    );
  };
  userEvents.on('im_sdk_ready', refresh(true));
  userEvents.on('userCleared', refresh(false));
};

/** Learns how to reach the chat service. The connection itself comes with the first chat login. */
export const initChatSDK = async (): Promise<void> => {
  refreshOnUserChange();
  const options = await getChatOptions();
  if (options.SDKAppID) Store.update(STATEKEYS.TECENT_IM_OPTIONS, options);
};
