import { Toast } from '../../components/overlay/Toast';
import { ApiClient } from '../../framework/api/ApiClient';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { toRequestError } from '../../framework/api/toRequestError';
import { getAccount } from './chatAccounts';
import { chatLogout, getChatManager, type ChatLoginResult } from './chatConnection';

const currentUser = (): number | undefined => Store.get(STATEKEYS.USER_INFO)?.id;

const getAccountSign = async (): Promise<string> =>
  (await ApiClient.tencent_cloud.getAccountSign({}, { isGotoLogin: false })).data.sign;

const logIn = async (): Promise<ChatLoginResult> => {
  const user = currentUser();
  if (!user) return { isOk: false, msg: '用户未登录' };
  try {
    const [chat, { account }, userSig] = await Promise.all([getChatManager(), getAccount(), getAccountSign()]);
    const { repeatLogin } = await chat.login({ userID: account, userSig });
    if (currentUser() === user) return { isOk: true, msg: repeatLogin ? '重复登录' : '' };
    // Signed out meanwhile: the chat must not go on without its user.
    await chatLogout();
    return { isOk: false, msg: '用户未登录' };
  } catch (error) {
    return { isOk: false, msg: `聊天账号登录失败(${toRequestError(error).message})` };
  }
};

let running: Promise<ChatLoginResult> | undefined;

/** Signs the user's chat account in, once for everybody who asks at that time. Never fails. */
export const chatLogin = async ({ showErr = false } = {}): Promise<ChatLoginResult> => {
  running ??= logIn().finally(() => (running = undefined));
  const result = await running;
  if (showErr && !result.isOk && currentUser()) Toast.info(result.msg);
  return result;
};
