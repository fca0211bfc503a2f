import type { ChatConversation, ChatEvents, ChatInstance, ServiceMessage } from './types';

/** A connection to the sandbox, which simulates the chat service. */
export interface ChatConnection {
  /** Fails when no answer comes in time. */
  request: (name: string, given?: object) => Promise<unknown>;
  isOpen: () => boolean;
  close: () => void;
}

/** Events pushed by the sandbox. "open" also after a reconnect. */
export type ConnectionEvent = 'open' | 'messages' | 'conversations' | 'kickedOut';

/** Behaves as the chat service's SDK does. */
export const createSandboxChat = (
  connect: (onEvent: (news: ConnectionEvent, data?: unknown) => void) => ChatConnection,
): ChatInstance => {
  const listeners = new Map<keyof ChatEvents, Set<(data: never) => void>>();
  let login: { userID: string; session: number } | undefined;

  const emit = <Name extends keyof ChatEvents>(event: Name, data: ChatEvents[Name]): void =>
    listeners.get(event)?.forEach((listener) => listener(data as never));

  /** Tells by itself which chats there are. */
  const beReady = async (): Promise<void> => {
    emit('ready', undefined);
    emit('conversations', (await connection.request('conversations')) as ChatConversation[]);
  };

  const resumeLogin = async (): Promise<void> => {
    if (!login) return;
    await connection.request('resume', login);
    await beReady();
  };

  const onEvent = (news: ConnectionEvent, data?: unknown): void => {
    if (news === 'messages') emit(news, data as ServiceMessage[]);
    else if (news === 'conversations') emit(news, data as ChatConversation[]);
    else if (news === 'open') resumeLogin().catch((error: unknown) => console.log('聊天未恢复', error));
    else {
      login = undefined;
      emit(news, { isElsewhere: true });
    }
  };
  const connection = connect(onEvent);

  return {
    on: (event, listener) => {
      listeners.set(event, (listeners.get(event) ?? new Set()).add(listener));
      return () => listeners.get(event)?.delete(listener);
    },
    login: async (account) => {
      // As the service's SDK answers, whoever it is that signs in.
      if (login) return { repeatLogin: true };
      const { session, repeatLogin } = (await connection.request('login', account)) as {
        session: number;
        repeatLogin: boolean;
      };
      login = { userID: account.userID, session };
      beReady().catch((error: unknown) => console.log('会话未更新', error));
      return { repeatLogin };
    },
    isReady: () => login !== undefined && connection.isOpen(),
    getConversationList: (ids) => connection.request('conversations', { ids }) as Promise<ChatConversation[]>,
    sendMessage: (message) => connection.request('send', message) as Promise<ServiceMessage>,
    setMessageRead: (conversationID) => connection.request('read', { conversationID }) as Promise<void>,
    deleteConversation: (conversationID) => connection.request('delete', { conversationID }) as Promise<void>,
    destroy: async () => {
      login = undefined;
      listeners.clear();
      await connection.request('logout').finally(connection.close);
    },
  };
};

/** As the service's SDK, which has one connection until that is destroyed, whoever asks for it. */
export const onlyOne = <Options extends unknown[], Chat extends ChatInstance>(
  create: (...options: Options) => Chat,
) => {
  let current: Chat | undefined;
  return (...options: Options): Chat => {
    if (current) return current;
    const chat = create(...options);
    const destroy = (): Promise<void> => chat.destroy().finally(() => (current = undefined));
    current = { ...chat, destroy };
    return current;
  };
};
