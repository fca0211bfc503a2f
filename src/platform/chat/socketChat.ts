import { io } from 'socket.io-client';
import { createSandboxChat, onlyOne, type ConnectionEvent } from './sandboxChat';
import { withTimeout } from './withTimeout';

/** Milliseconds. */
const TIMEOUT = 10_000;
const EVENTS: readonly ConnectionEvent[] = ['messages', 'conversations', 'kickedOut'];

export const createSocketChat = onlyOne((sandbox: string) =>
  createSandboxChat((onEvent) => {
    const socket = io(`${sandbox}/sockets/chat`, { transports: ['websocket'], forceNew: true });
    socket.on('connect', () => onEvent('open'));
    for (const news of EVENTS) socket.on(news, (data: unknown) => onEvent(news, data));
    const connected = (): Promise<void> => withTimeout(new Promise((resolve) => void socket.once('connect', resolve)));
    return {
      // After a reconnect the login comes first, and what has timed out isn't sent any more.
      request: async (name, given = {}) => {
        if (!socket.connected) await connected();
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
