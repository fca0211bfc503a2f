import type { LiveStatus } from '@/framework/api/records/live';
import { liveItemStatus } from '@/framework/config/enums/messages';
import { BadRequest } from '../../wire/message';
import type { World } from '../World';
import { findRoom, forceRoomStatus } from './rooms';

export interface LiveOrder {
  /** Left out: the first room on air of the largest site. */
  room?: number;
  /** 0 planned, 1 on air, 2 ended, 3 stream lost, 4 and 5 stopped, 6 replay. */
  status?: LiveStatus;
  /** Ids of users who may no longer write, or may again. */
  ban?: number;
  allow?: number;
  /** What the anchor says. */
  say?: string;
  /** The goods that the anchor shows; 0 for none. */
  show?: number;
}

export const liveOrderExample: Required<LiveOrder> = {
  room: 4201,
  status: 3,
  ban: 100002,
  allow: 100002,
  say: '最后三件',
  show: 0,
};

/** Controls a room by hand, for tests. */
export const steerLive = (world: World, { room: id = 4201, status, ban, allow, say, show }: LiveOrder): void => {
  const room = findRoom(world, id);
  if (!room) throw new BadRequest(`No room ${id}`);
  if (status !== undefined && !Object.values(liveItemStatus).includes(status))
    throw new BadRequest(`No status ${status}; there are ${Object.values(liveItemStatus).join(', ')}`);
  const created = world.clock.now();
  if (status !== undefined) forceRoomStatus(world, room, status);
  if (ban) room.banned.add(ban);
  if (allow) room.banned.delete(allow);
  if (say) room.comments.push({ kind: 'system', nick: '主播', text: say, created });
  if (show !== undefined) room.shown = show ? { gid: show, created } : undefined;
};
