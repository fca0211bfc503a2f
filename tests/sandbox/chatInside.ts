import type { Sandbox } from '../../sandbox/Sandbox';
import { createChatSession } from '../../sandbox/sockets/chatSession';
import { createSandboxChat, type ChatConnection, type ConnectionEvent } from '../../src/platform/chat/sandboxChat';
import type { ChatInstance } from '../../src/platform/chat/types';

/** Milliseconds after which a question counts as unanswered. */
const PATIENCE = 500;

/** A chat connection that ends in this very process. It can be cut, as on a bad network. */
export const chatInside = (sandbox: Sandbox): ChatInstance & { cut: () => void; mend: () => void } => {
  let isOpen = true;
  let tell: (news: ConnectionEvent, data?: unknown) => void = () => undefined;
  const desk = createChatSession(sandbox, (news, data) => isOpen && tell(news, data));

  const line: ChatConnection = {
    request: async (name, given = {}) => {
      const late = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE));
      const reply = isOpen ? await Promise.race([desk.handle(name, given), late]) : await late;
      if (!reply || !isOpen) throw new Error('operation has timed out');
      if (reply.error) throw new Error(reply.error);
      return reply.data;
    },
    isOpen: () => isOpen,
    close: desk.disconnect,
  };
  const chat = createSandboxChat((hear) => {
    tell = hear;
    return line;
  });
  return {
    ...chat,
    cut: () => {
      isOpen = false;
      desk.disconnect();
    },
    mend: () => {
      isOpen = true;
      tell('open');
    },
  };
};
