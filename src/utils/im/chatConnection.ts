import { Alert } from '@/components/overlay/Alert';
import { toRequestError } from '@/framework/api/toRequestError';
import { sandboxUrl } from '@/framework/config/buildConfig';
import { userEvents } from '@/framework/session/userEvents';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { chatSdk } from '@/platform/chat';
import type { ChatInstance } from '@/platform/chat/types';
import { withTimeout } from '@/platform/chat/withTimeout';
import { clearAccount } from './chatAccounts';
import { captionsWithoutChats, onConversationListUpdated } from './chatCaptions';
import { loadChatOptions } from './initChatSDK';

export interface ChatLoginResult {
  isOk: boolean;
  msg: string;
  /** Why it has failed. */
  error?: unknown;
}

let connection: Promise<ChatInstance> | undefined;

/** The end of all connections before this one. */
let closing: Promise<unknown> = Promise.resolve();

export const onSdkReady = (): void => userEvents.emit('im_sdk_ready', undefined);

let isUsedElsewhere = false;

/** The chat account is in use on another phone. This one doesn't log in again until its user contacts a stall. */
export const isChatUsedElsewhere = (): boolean => isUsedElsewhere;

const showKickedOutDialog = (): void =>
  Alert.alert({
    modalKey: 'tencent_chat_tips',
    title: '消息聊天账号已在其他设备登录',
    message: '如需咨询档口请关闭其他设备的所有聊天窗口，关闭app进程后重新进入',
    confirmText: '知道了',
    onConfirm: () => Store.update(STATEKEYS.MSG_CAPTION, captionsWithoutChats()),
    isNotice: true,
  });

const connect = async (): Promise<ChatInstance> => {
  // The SDK has only one connection: until it has ended, the next user would get the former one's.
  await withTimeout(closing);
  const { SDKAppID } = Store.get(STATEKEYS.TECENT_IM_OPTIONS) || (await loadChatOptions());
  const instance = await chatSdk.create({ SDKAppID, sandbox: sandboxUrl });
  instance.on('ready', () => {
    isUsedElsewhere = false;
    onSdkReady();
  });
  instance.on('messages', (news) => userEvents.emit('im_messages', news));
  instance.on('conversations', (list) => {
    onConversationListUpdated(list).catch((error: unknown) => console.log('会话列表未更新', error));
  });
  instance.on('kickedOut', ({ isElsewhere }) => {
    isUsedElsewhere = isElsewhere;
    if (isElsewhere) return showKickedOutDialog();
    void import('./chatLogin').then(({ keepChatLogin }) => keepChatLogin());
  });
  return instance;
};

/** The app's only chat connection. It is created at the first login. */
export const getChatManager = (): Promise<ChatInstance> => {
  if (connection) return connection;
  const made = connect().catch((error: unknown) => {
    if (connection === made) connection = undefined;
    throw error;
  });
  connection = made;
  return made;
};

/** Whether it still is the app's connection: nobody has signed out since. */
export const isConnection = (one: Promise<ChatInstance>): boolean => one === connection;

/** Logs out of the chat service. The next user gets a new connection, without any data of this one. Never fails. */
export const chatLogout = async (): Promise<ChatLoginResult> => {
  const end = connection?.then((chat) => chat.destroy());
  closing = Promise.allSettled([closing, end]);
  connection = undefined;
  isUsedElsewhere = false;
  clearAccount();
  try {
    await end;
    return { isOk: true, msg: '' };
  } catch (error) {
    const { message, code } = toRequestError(error);
    return { isOk: false, msg: `聊天账号退出失败(${message || code})` };
  }
};

// Also while the connection is still being made: the next user must not wait for this one's login.
userEvents.on('userCleared', () => void chatLogout());

export const checkIMIsReady = async (): Promise<boolean> => {
  try {
    // A connection that is still being made isn't ready, and nobody waits for it here.
    return Boolean((await Promise.race([connection, Promise.resolve()]))?.isReady());
  } catch {
    return false;
  }
};

/** Milliseconds that the service may need to become ready after a login. */
const LONGEST_START = 5000;

/** Whether the chat is ready, or becomes so soon after a login. */
export const waitForChat = async (): Promise<boolean> => {
  const chat = await connection;
  if (!chat || chat.isReady()) return Boolean(chat);
  return new Promise((resolve) => {
    const end = (isReady: boolean) => (): void => {
      clearTimeout(timer);
      stop();
      resolve(isReady);
    };
    const timer = setTimeout(() => end(chat.isReady())(), LONGEST_START);
    const stop = chat.on('ready', () => end(true)());
  });
};
