/*
 * Shows a live room to one viewer by comparison: `look` takes a snapshot of the room, compares it
 * with `told`, the snapshot before, and pushes an event for each difference. Comments and deeds
 * are lists in the room shared by all desks, so what one viewer writes reaches the others at their
 * next look. The caller has to call `look` again and again, and `leave` at the end, to take the
 * viewer out of the crowd.
 */
import type { LiveStatus } from '../../src/framework/api/records/live';
import { ESocketLiveEvent } from '../../src/framework/config/enums/messages';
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

interface Told {
  room?: LiveRoom;
  remarks: number;
  deeds: number;
  status?: LiveStatus;
  crowd?: number;
  banned?: string;
  shown?: object;
}

/** A live room before one viewer, who hears of whatever has changed since the last look. */
export const openLiveDesk = (sandbox: Sandbox, id: string, token: string, push: Push) => {
  // An empty object that stands for this desk among the room's watchers; its identity is what
  // `leave` deletes by.
  const mark = {};
  let told: Told = { remarks: 0, deeds: 0 };

  // Looked up anew each time, because the session may end and the world may be replaced while the
  // desk is open.
  const roomNow = (): { room: LiveRoom; user: Account } | undefined => {
    const user = userOf(sandbox.world, token);
    const room = findRoom(sandbox.world, id);
    return user && room && { room, user };
  };

  /** Who comes in reads the history by itself. A world that began anew has another room. */
  const enter = (room: LiveRoom, user: Account): void => {
    watchersOf(sandbox.world, room).add(mark);
    // The counts are taken before the viewer's own deed is added. With 12 remarks and 3 deeds in
    // the room, `look` then sends no remark and just the fourth deed, the viewer's own arrival.
    told = { room, remarks: room.remarks.length, deeds: room.deeds.length };
    room.deeds.push({ id: `${room.id}-${user.id}-${room.deeds.length}`, name: user.nick, status: 'enter' });
  };

  const look = (): void => {
    catchUp(sandbox.world);
    const here = roomNow();
    if (!here) return;
    const { room, user } = here;
    if (told.room !== room) enter(room, user);
    const items = [...room.banned].map((user_id) => ({ live_id: room.id, user_id }));
    const now = {
      ...told,
      remarks: room.remarks.length,
      deeds: room.deeds.length,
      status: room.status,
      crowd: crowdOf(sandbox.world, room),
      banned: items.map(({ user_id }) => user_id).join(),
      shown: room.shown,
    };
    const before = told;
    // Set before anything is pushed, so the next comparison starts from this snapshot.
    told = now;
    if (now.status !== before.status) push(ESocketLiveEvent.LIVE_STATUS, { data: { show_status: now.status } });
    if (now.crowd !== before.crowd) push(ESocketLiveEvent.NAVY, { data: { items: [{ number: now.crowd }] } });
    // On the first look `before.banned` is undefined, so the list is sent even when it is empty.
    if (now.banned !== before.banned) push(ESocketLiveEvent.AUTHORITY, { data: { items } });
    // An object compared by identity: changing the shown goods in place would go unnoticed. When
    // nothing is shown any more, an empty object is sent.
    if (now.shown !== before.shown) push(ESocketLiveEvent.GOODS, now.shown ?? {});
    for (const { kind, ...remark } of room.remarks.slice(before.remarks))
      push(ESocketLiveEvent.COMMENTS, { type: kind, ...remark });
    for (const deed of room.deeds.slice(before.deeds)) push(ESocketLiveEvent.USER_STATUS, deed);
  };

  return {
    mayEnter: (): boolean => roomNow() !== undefined,
    look,
    /** Under the writer's own name, whatever the phone calls them. */
    comment: ({ text }: { text?: unknown }): void => {
      const here = roomNow();
      // Checked for each comment, so a ban or the end of the stream counts at once. The comment is
      // dropped without a reply.
      if (!here || !isOnAir(here.room) || here.room.banned.has(here.user.id)) return;
      if (typeof text !== 'string' || text === '') return;
      const { nick, account } = here.user;
      const created = sandbox.world.clock.now();
      // Just stored here; the writer, too, gets it back through `look`.
      here.room.remarks.push({ kind: 'normal', nick: nick || account, text: text.slice(0, LONGEST), created });
    },
    act: ({ status }: { status?: unknown }): void => {
      const here = roomNow();
      if (!here || (status !== 'buy' && status !== 'click')) return;
      const { room, user } = here;
      // The list's length makes the id differ from the viewer's earlier ones, as long as deeds are
      // only added.
      room.deeds.push({ id: `${room.id}-${user.id}-${room.deeds.length}`, name: user.nick, status });
    },
    leave: (): void => {
      if (told.room) watchersOf(sandbox.world, told.room).delete(mark);
    },
  };
};

export type LiveDesk = ReturnType<typeof openLiveDesk>;
