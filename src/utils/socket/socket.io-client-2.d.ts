/** What live rooms use of it. */
declare module 'socket.io-client-2' {
  export interface ConnectOptions {
    query?: object;
    autoConnect?: boolean;
    jsonp?: boolean;
    reconnection?: boolean;
    reconnectionDelay?: number;
    reconnectionAttempts?: number;
    transports?: string[];
    forceNew?: boolean;
  }

  export interface Socket {
    connected: boolean;
    io: { opts: ConnectOptions };
    connect: () => Socket;
    close: () => Socket;
    emit: (event: string, data: unknown) => Socket;
    on: <Data>(event: string, listener: (data: Data) => void) => Socket;
    removeAllListeners: () => Socket;
  }

  const io: (address: string, options?: ConnectOptions) => Socket;
  export default io;
}
