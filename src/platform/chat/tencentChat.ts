import NetInfo from '@react-native-community/netinfo';
import type { ChatConversation, ChatEvents, ChatInstance, ServiceMessage } from './types';

interface Answer<Data> {
  data: Data;
}

/** Maps the SDK's events to the app's; undefined for those that the app ignores. */
const readers = {
  onConversationListUpdated: (data: ChatConversation[]) => ['conversations', data],
  onMessageReceived: (data: ServiceMessage[]) => ['messages', data],
  sdkStateReady: () => ['ready', undefined],
  netStateChange: ({ state }: { state: string }) => (state === 'connected' ? ['ready', undefined] : undefined),
  kickedOut: ({ type }: { type: string }) => ['kickedOut', { isElsewhere: type !== 'userSigExpired' }],
} as const;

/** Milliseconds. Without a network the SDK would wait for ever. */
const TIMEOUT = 15_000;

const withTimeout = async <Result>(work: Promise<Result>): Promise<Result> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('聊天服务没有响应')), TIMEOUT);
  });
  return Promise.race([work, timeout]).finally(() => clearTimeout(timer));
};

/** The chat service's own SDK. It opens a connection at once. */
export const createTencentChat = async (SDKAppID: number): Promise<ChatInstance> => {
  const { default: TencentCloudChat } = await import('@tencentcloud/chat/index.es.js');
  const sdk = TencentCloudChat.create({ SDKAppID });
  sdk.setLogLevel(1);
  sdk.registerPlugin({ 'chat-network-monitor': NetInfo });

  return {
    on: (event, listener) => {
      const stops = Object.entries(readers).map(([name, read]) => {
        const onSdkEvent = ({ data }: Answer<never>): void => {
          const [name, given] = read(data) ?? [];
          // The network also reconnects while nobody is signed in.
          if (name === 'ready' && !sdk.isReady()) return;
          if (name === event) listener(given as ChatEvents[typeof event]);
        };
        sdk.on(name, onSdkEvent);
        return () => sdk.off(name, onSdkEvent);
      });
      return () => stops.forEach((stop) => stop());
    },
    login: async (account) => ((await withTimeout(sdk.login(account))) as Answer<{ repeatLogin?: boolean }>).data,
    logout: () => sdk.logout(),
    isReady: () => sdk.isReady(),
    getConversationList: async (ids) => {
      const { data } = (await sdk.getConversationList(ids)) as Answer<{ conversationList?: ChatConversation[] }>;
      return data.conversationList ?? [];
    },
    sendMessage: async ({ to, text, cloudCustomData }) => {
      // Until the SDK is ready, it returns messages that have failed already.
      if (!sdk.isReady()) throw new Error('聊天服务未连接');
      const conversationType = TencentCloudChat.TYPES.CONV_C2C;
      const message = sdk.createTextMessage({ to, conversationType, payload: { text }, cloudCustomData });
      return ((await withTimeout(sdk.sendMessage(message))) as Answer<{ message: ServiceMessage }>).data.message;
    },
    setMessageRead: (conversationID) => sdk.setMessageRead({ conversationID }) as Promise<void>,
    deleteConversation: (conversationID) => sdk.deleteConversation(conversationID) as Promise<void>,
    destroy: () => sdk.destroy(),
  };
};
