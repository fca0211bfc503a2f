import type { Server, Socket } from 'socket.io';
import { ESocketLiveEvent } from '../../src/framework/config/enums/messages';
import type { Sandbox } from '../Sandbox';
import { openLiveDesk, type LiveDesk } from './liveDesk';

/** Milliseconds between two looks at what has happened by itself. */
const PACE = 500;

const deskFor = (sandbox: Sandbox, socket: Socket): LiveDesk => {
  const { ZEL_liveId: room, token } = socket.handshake.query;
  return openLiveDesk(sandbox, String(room), String(token), (event, data) => void socket.emit(event, data));
};

/** Rooms are open to people with a login; what one of them does, all see at once. */
export const openLiveRooms = (sockets: Server, sandbox: Sandbox): void => {
  const desks = new Set<LiveDesk>();
  const tellAll = (): void => desks.forEach(({ look }) => look());

  sockets
    .of(/\/sockets\/live$/)
    .use((socket, next) => next(deskFor(sandbox, socket).mayEnter() ? undefined : new Error('直播间连接失败')))
    .on('connection', (socket) => {
      const desk = deskFor(sandbox, socket);
      desks.add(desk);
      tellAll();
      const timer = setInterval(desk.look, PACE);
      socket.on(ESocketLiveEvent.COMMENTS, (remark: object | null) => {
        desk.comment(remark ?? {});
        tellAll();
      });
      socket.on(ESocketLiveEvent.USER_STATUS, (deed: object | null) => {
        desk.act(deed ?? {});
        tellAll();
      });
      socket.on('disconnect', () => {
        clearInterval(timer);
        desks.delete(desk);
        desk.leave();
      });
    });
};
