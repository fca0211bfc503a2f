import type { ManagerOptions, Socket, SocketOptions } from 'socket.io-client';

type ConnectOptions = Partial<ManagerOptions & SocketOptions>;

export const defaultConfig = {
  jsonp: false,
  reconnection: true,
  reconnectionDelay: 500,
  reconnectionDelayMax: 500,
  reconnectionAttempts: 10,
  transports: ['websocket'],
  // Otherwise a second connection to the same server is asked for with the first one's query.
  forceNew: true,
};

/** Opens a connection of its own. The library comes with the first one, since few people enter a live room. */
export const connect = async (address: string, options?: ConnectOptions): Promise<Socket> => {
  const { io } = await import('socket.io-client');
  return io(address, { ...defaultConfig, ...options });
};
