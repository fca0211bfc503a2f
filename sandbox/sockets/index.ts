/*
 * Attaches socket.io to the HTTP server and gives each chat connection a desk of its own. Requests
 * come in as "ask" events with a callback for the reply, and what the desk pushes goes out as
 * events.
 */
import type { Server as HttpServer } from 'node:http';
import { Server } from 'socket.io';
import type { Sandbox } from '../Sandbox';
import { inOwnAddresses } from '../wire/ownAddresses';
import { createChatSession } from './chatSession';
import { openLiveRooms } from './liveRooms';

type Answer = (reply: unknown) => void;

/** The sandbox's lasting connections: one address for each service, at the root or below "/sandbox". */
export const openSockets = (server: HttpServer, sandbox: Sandbox): Server => {
  // Live rooms speak the older protocol, the chat the newer.
  const sockets = new Server(server, { cors: { origin: true }, serveClient: true, allowEIO3: true });

  sockets.of(/\/sockets\/chat$/).on('connection', (socket) => {
    // "/sandbox/sockets/chat" leaves "/sandbox", and "/sockets/chat" leaves an empty folder.
    const folder = socket.nsp.name.replace(/\/sockets\/chat$/, '');
    const address = `http://${socket.handshake.headers.host}${folder}`;
    // `undefined` has no JSON form to rewrite, so it is passed on as it is.
    const named = <Data>(data: Data): Data =>
      data === undefined ? data : (JSON.parse(inOwnAddresses(JSON.stringify(data), address)) as Data);
    const desk = createChatSession(sandbox, (name, data) => void socket.emit(name, named(data)));
    // For a lost answer the callback isn't called, and the phone goes on waiting.
    socket.on('ask', (name: string, given: object, answer: Answer) => {
      void desk.handle(name, given).then((reply) => reply && answer(named(reply)));
    });
    socket.on('disconnect', desk.disconnect);
  });
  openLiveRooms(sockets, sandbox);
  return sockets;
};
