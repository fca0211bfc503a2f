import { io } from 'socket.io-client';
import { createSandboxChat, type LineNews } from './sandboxChat';
import type { ChatInstance } from './types';

/** Milliseconds until a question counts as unanswered. */
const PATIENCE = 10_000;
const NEWS: readonly LineNews[] = ['messages', 'conversations', 'kickedOut'];

export const createSocketChat = (sandbox: string): ChatInstance =>
  createSandboxChat((tell) => {
    const socket = io(`${sandbox}/sockets/chat`, { transports: ['websocket'], forceNew: true });
    socket.on('connect', () => tell('open'));
    for (const news of NEWS) socket.on(news, (data: unknown) => tell(news, data));
    return {
      // A question that is out of time is taken back, and not asked when the line stands again.
      ask: async (name, given = {}) => {
        const reply: unknown = await socket.timeout(PATIENCE).emitWithAck('ask', name, given);
        const { data, error } = reply as { data?: unknown; error?: string };
        if (error) throw new Error(error);
        return data;
      },
      isOpen: () => socket.connected,
      close: () => socket.disconnect(),
    };
  });
