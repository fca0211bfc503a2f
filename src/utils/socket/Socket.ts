import type { ManagerOptions, Socket, SocketOptions } from 'socket.io-client';

type ConnectOptions = Partial<ManagerOptions & SocketOptions>;

export const defaultConfig = {
  jsonp: false,
  reconnection: true,
  reconnectionDelay: 500,
  reconnectionDelayMax: 500,
  reconnectionAttempts: 10,
  transports: ['websocket'],
  // Otherwise a second connection to the same server would use the first one's query.
  forceNew: true,
};

/** Opens a separate connection. The library is loaded with the first one, since few people enter a live room. */
export const connect = async (address: string, options?: ConnectOptions): Promise<Socket> => {
  const { io } = await import('socket.io-client');
  return io(address, { ...defaultConfig, ...options });
};
