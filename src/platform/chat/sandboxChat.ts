import type { ChatConversation, ChatEvents, ChatInstance, ServiceMessage } from './types';

/** A line to the sandbox, which plays the chat service. */
export interface ChatLine {
  /** Fails when no answer comes in time. */
  ask: (name: string, given?: object) => Promise<unknown>;
  isOpen: () => boolean;
  close: () => void;
}

/** What comes over the line unasked. "open" also when it was broken and stands again. */
export type LineNews = 'open' | 'messages' | 'conversations' | 'kickedOut';

/** Behaves as the chat service's SDK does. */
export const createSandboxChat = (
  openLine: (tell: (news: LineNews, data?: unknown) => void) => ChatLine,
): ChatInstance => {
  const listeners = new Map<keyof ChatEvents, Set<(data: never) => void>>();
  let login: { userID: string; session: number } | undefined;

  const emit = <Name extends keyof ChatEvents>(event: Name, data: ChatEvents[Name]): void =>
    listeners.get(event)?.forEach((listener) => listener(data as never));

  const goOn = async (): Promise<void> => {
    if (!login) return;
    await line.ask('resume', login);
    emit('ready', undefined);
  };

  const hear = (news: LineNews, data?: unknown): void => {
    if (news === 'messages') emit(news, data as ServiceMessage[]);
    else if (news === 'conversations') emit(news, data as ChatConversation[]);
    else if (news === 'open') goOn().catch((error: unknown) => console.log('聊天未恢复', error));
    else {
      login = undefined;
      emit(news, { isElsewhere: true });
    }
  };
  const line = openLine(hear);

  return {
    on: (event, listener) => {
      listeners.set(event, (listeners.get(event) ?? new Set()).add(listener));
      return () => listeners.get(event)?.delete(listener);
    },
    login: async (account) => {
      const { session, repeatLogin } = (await line.ask('login', account)) as { session: number; repeatLogin: boolean };
      login = { userID: account.userID, session };
      emit('ready', undefined);
      return { repeatLogin };
    },
    logout: async () => {
      login = undefined;
      await line.ask('logout');
    },
    isReady: () => login !== undefined && line.isOpen(),
    getConversationList: (ids) => line.ask('conversations', { ids }) as Promise<ChatConversation[]>,
    sendMessage: (message) => line.ask('send', message) as Promise<ServiceMessage>,
    setMessageRead: (conversationID) => line.ask('read', { conversationID }) as Promise<void>,
    deleteConversation: (conversationID) => line.ask('delete', { conversationID }) as Promise<void>,
    destroy: async () => {
      login = undefined;
      line.close();
    },
  };
};
