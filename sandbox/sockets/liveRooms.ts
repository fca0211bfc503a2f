import type { Server, Socket } from 'socket.io';
import { ESocketLiveEvent } from '@/framework/config/enums/messages';
import type { Sandbox } from '../Sandbox';
import { createLiveSession, type LiveSession } from './liveSession';

/** Milliseconds between two updates of the room. */
const PACE = 500;

const sessionFor = (sandbox: Sandbox, socket: Socket): LiveSession => {
  const { ZEL_liveId: room, token } = socket.handshake.query;
  return createLiveSession(sandbox, String(room), String(token), (event, data) => void socket.emit(event, data));
};

/** The platform's live server speaks the protocol of Socket.IO 2. */
const PROTOCOL = 3;

/** Rooms need a login. Everybody in a room sees what the others do at once. */
export const openLiveRooms = (sockets: Server, sandbox: Sandbox): void => {
  const sessions = new Set<LiveSession>();
  const pushChangesToAll = (): void => sessions.forEach(({ look }) => look());

  sockets
    .of(/\/sockets\/live$/)
    .use((socket, next) => next(socket.conn.protocol === PROTOCOL ? undefined : new Error('协议版本不符')))
    .use((socket, next) => next(sessionFor(sandbox, socket).mayEnter() ? undefined : new Error('直播间连接失败')))
    .on('connection', (socket) => {
      const session = sessionFor(sandbox, socket);
      sessions.add(session);
      pushChangesToAll();
      const timer = setInterval(session.look, PACE);
      socket.on(ESocketLiveEvent.COMMENTS, (comment: object | null) => {
        session.comment(comment ?? {});
        pushChangesToAll();
      });
      socket.on(ESocketLiveEvent.USER_STATUS, (action: object | null) => {
        session.act(action ?? {});
        pushChangesToAll();
      });
      socket.on('disconnect', () => {
        clearInterval(timer);
        sessions.delete(session);
        session.disconnect();
      });
    });
};
