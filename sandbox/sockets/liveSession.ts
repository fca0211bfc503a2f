import type { LiveStatus } from '@/framework/api/records/live';
import { ESocketLiveEvent } from '@/framework/config/enums/messages';
import type { Sandbox } from '../Sandbox';
import type { Account } from '../world/accounts';
import type { LiveRoom } from '../world/live/LiveRoom';
import { findRoom, isOnAir } from '../world/live/rooms';
import { crowdOf, watchersOf } from '../world/live/watchers';
import { catchUp } from '../world/schedule';
import { userOf } from '../world/sessions';

type Push = (event: string, data: unknown) => void;

/** The app's own limit. */
const LONGEST = 50;

interface SentState {
  room?: LiveRoom;
  comments: number;
  actions: number;
  status?: LiveStatus;
  crowd?: number;
  banned?: string;
  shown?: object;
}

/** One viewer's connection to a live room; `pushChanges` sends what has changed since it last ran. */
export const createLiveSession = (sandbox: Sandbox, id: string, token: string, push: Push) => {
  const viewer = {};
  let sent: SentState = { comments: 0, actions: 0 };

  const roomNow = (): { room: LiveRoom; user: Account } | undefined => {
    const user = userOf(sandbox.world, token);
    const room = findRoom(sandbox.world, id);
    return user && room && { room, user };
  };

  /** Clients load the history themselves on entering. After a reset the world has other rooms. */
  const enter = (room: LiveRoom, user: Account): void => {
    watchersOf(sandbox.world, room).add(viewer);
    sent = { room, comments: room.comments.length, actions: room.actions.length };
    room.actions.push({ id: `${room.id}-${user.id}-${room.actions.length}`, name: user.nick, status: 'enter' });
  };

  const pushChanges = (): void => {
    catchUp(sandbox.world);
    const here = roomNow();
    if (!here) return;
    const { room, user } = here;
    if (sent.room !== room) enter(room, user);
    const items = [...room.banned].map((user_id) => ({ live_id: room.id, user_id }));
    const now = {
      ...sent,
      comments: room.comments.length,
      actions: room.actions.length,
      status: room.status,
      crowd: crowdOf(sandbox.world, room),
      banned: items.map(({ user_id }) => user_id).join(),
      shown: room.shown,
    };
    const before = sent;
    sent = now;
    if (now.status !== before.status) push(ESocketLiveEvent.LIVE_STATUS, { data: { show_status: now.status } });
    if (now.crowd !== before.crowd) push(ESocketLiveEvent.NAVY, { data: { items: [{ number: now.crowd }] } });
    if (now.banned !== before.banned) push(ESocketLiveEvent.AUTHORITY, { data: { items } });
    if (now.shown !== before.shown) push(ESocketLiveEvent.GOODS, now.shown ?? {});
    for (const { kind, ...comment } of room.comments.slice(before.comments))
      push(ESocketLiveEvent.COMMENTS, { type: kind, ...comment });
    for (const action of room.actions.slice(before.actions)) push(ESocketLiveEvent.USER_STATUS, action);
  };

  return {
    mayEnter: (): boolean => roomNow() !== undefined,
    look: pushChanges,
    /** Uses the account's own name, whatever name the phone sends. */
    comment: ({ text }: { text?: unknown }): void => {
      const here = roomNow();
      if (!here || !isOnAir(here.room) || here.room.banned.has(here.user.id)) return;
      if (typeof text !== 'string' || text === '') return;
      const { nick, account } = here.user;
      const created = sandbox.world.clock.now();
      here.room.comments.push({ kind: 'normal', nick: nick || account, text: text.slice(0, LONGEST), created });
    },
    act: ({ status }: { status?: unknown }): void => {
      const here = roomNow();
      if (!here || (status !== 'buy' && status !== 'click')) return;
      const { room, user } = here;
      room.actions.push({ id: `${room.id}-${user.id}-${room.actions.length}`, name: user.nick, status });
    },
    disconnect: (): void => {
      if (sent.room) watchersOf(sandbox.world, sent.room).delete(viewer);
    },
  };
};

export type LiveSession = ReturnType<typeof createLiveSession>;
