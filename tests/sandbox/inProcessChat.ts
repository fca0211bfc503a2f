import type { Sandbox } from '../../sandbox/Sandbox';
import { createChatSession } from '../../sandbox/sockets/chatSession';
import { createSandboxChat, type ChatConnection, type ConnectionEvent } from '@/platform/chat/sandboxChat';
import type { ChatInstance } from '@/platform/chat/types';

/** Milliseconds after which a request fails. */
const TIMEOUT = 500;

/** A chat connection that ends in this very process. It can be cut, as on a bad network. */
export const createInProcessChat = (
  sandbox: Sandbox,
): ChatInstance & { disconnect: () => void; reconnect: () => void } => {
  let isOpen = true;
  let notify: (news: ConnectionEvent, data?: unknown) => void = () => undefined;
  const session = createChatSession(sandbox, (news, data) => isOpen && notify(news, data));

  const line: ChatConnection = {
    request: async (name, given = {}) => {
      const late = new Promise<undefined>((resolve) => setTimeout(resolve, TIMEOUT));
      const reply = isOpen ? await Promise.race([session.handle(name, given), late]) : await late;
      if (!reply || !isOpen) throw new Error('operation has timed out');
      if (reply.error) throw new Error(reply.error);
      return reply.data;
    },
    isOpen: () => isOpen,
    close: session.disconnect,
  };
  const chat = createSandboxChat((listener) => {
    notify = listener;
    return line;
  });
  return {
    ...chat,
    disconnect: () => {
      isOpen = false;
      session.disconnect();
    },
    reconnect: () => {
      isOpen = true;
      notify('open');
    },
  };
};
