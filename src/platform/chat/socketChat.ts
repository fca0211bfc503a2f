import { io } from 'socket.io-client';
import { createSandboxChat, onlyOne, type ConnectionEvent } from './sandboxChat';

/** Milliseconds. */
const TIMEOUT = 10_000;
const EVENTS: readonly ConnectionEvent[] = ['messages', 'conversations', 'kickedOut'];

export const createSocketChat = onlyOne((sandbox: string) =>
  createSandboxChat((onEvent) => {
    const socket = io(`${sandbox}/sockets/chat`, { transports: ['websocket'], forceNew: true });
    socket.on('connect', () => onEvent('open'));
    for (const news of EVENTS) socket.on(news, (data: unknown) => onEvent(news, data));
    return {
      // A request that has timed out is dropped, not sent after a reconnect.
      request: async (name, given = {}) => {
        const reply: unknown = await socket.timeout(TIMEOUT).emitWithAck('ask', name, given);
        const { data, error } = reply as { data?: unknown; error?: string };
        if (error) throw new Error(error);
        return data;
      },
      isOpen: () => socket.connected,
      close: () => socket.disconnect(),
    };
  }),
);
