import { io } from 'socket.io-client';
import { createSandboxChat, type ConnectionEvent } from './sandboxChat';
import type { ChatInstance } from './types';

/** Milliseconds until a question counts as unanswered. */
const TIMEOUT = 10_000;
const EVENTS: readonly ConnectionEvent[] = ['messages', 'conversations', 'kickedOut'];

export const createSocketChat = (sandbox: string): ChatInstance =>
  createSandboxChat((onEvent) => {
    const socket = io(`${sandbox}/sockets/chat`, { transports: ['websocket'], forceNew: true });
    socket.on('connect', () => onEvent('open'));
    for (const news of EVENTS) socket.on(news, (data: unknown) => onEvent(news, data));
    return {
      // A question that is out of time is taken back, and not asked when the line stands again.
      request: async (name, given = {}) => {
        const reply: unknown = await socket.timeout(TIMEOUT).emitWithAck('ask', name, given);
        const { data, error } = reply as { data?: unknown; error?: string };
        if (error) throw new Error(error);
        return data;
      },
      isOpen: () => socket.connected,
      close: () => socket.disconnect(),
    };
  });
