import { ApiClient } from '../../framework/api/ApiClient';
import { userEvents } from '../../framework/session/userEvents';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

/** The chat service's application id; 0 when the platform doesn't send one, which disables the chat. */
export const getChatOptions = async (): Promise<{ SDKAppID: number }> => {
  const answer = await ApiClient.tencent_cloud.getConfigForAppId({}, { isSkipAuth: true }).catch(() => undefined);
  return { SDKAppID: answer?.data?.appid ?? 0 };
};

/** Updates the message centre when the chat becomes ready or the user's data is cleared. */
const refreshOnUserChange = (): void => {
  const refresh = (onlyMsgForIM: boolean) => (): void => {
    void import('../message/fetchMsgCaption').then(({ fetchMsgCaption }) =>
      fetchMsgCaption({ onlyMsgForIM, isSilent: true }),
    );
  };
  userEvents.on('im_sdk_ready', refresh(true));
  userEvents.on('userCleared', refresh(false));
};

/** Loads the settings of the chat service. The connection itself is created at the first chat login. */
export const initChatSDK = async (): Promise<void> => {
  refreshOnUserChange();
  const options = await getChatOptions();
  if (options.SDKAppID) Store.update(STATEKEYS.TECENT_IM_OPTIONS, options);
};
