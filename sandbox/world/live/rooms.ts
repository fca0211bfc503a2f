import type { LiveReplay, LiveStatus } from '../../../src/framework/api/records/live';
import { liveItemStatus } from '../../../src/framework/config/enums/messages';
import { later } from '../schedule';
import { area, areaOf, type World } from '../World';
import { firstRooms } from './firstRooms';
import type { LiveRoom } from './LiveRoom';
import { playOn } from './script';
import { recordedSeconds, type Stream, type StreamState } from './stream';

const { onPrepare, onLine, dropline, onReplay } = liveItemStatus;

const streamIn = (status: LiveStatus): StreamState =>
  status === onLine ? 'on' : status === dropline ? 'stalled' : 'over';

/** Also while its stream is lost. */
export const isOnAir = ({ status }: Pick<LiveRoom, 'status'>): boolean => status === onLine || status === dropline;

/** Everything that a room's status changes. */
export const turnRoom = (world: World, room: LiveRoom, status: LiveStatus): void => {
  playOn(world, room);
  const now = world.clock.now();
  const [was, is] = [isOnAir(room), isOnAir({ status })];
  if (is && !was) Object.assign(room, { begun: now, ended: 0 });
  if (was && !is) room.ended = now;
  room.status = status;
  room.stream.turn(streamIn(status));
};

/** Seconds that a shaky line holds, and that it is away. */
const HOLDS = 60;
const AWAY = 20;

const shaky = area(() => new Set<LiveRoom>());

/** Loses its line again and again, until somebody turns it by hand. */
const shake = (world: World, room: LiveRoom, from = world.clock.now()): void => {
  const { status } = room;
  const goOn = (due: number): void => {
    if (!shaky(world).has(room)) return;
    turnRoom(world, room, status === onLine ? dropline : onLine);
    shake(world, room, due);
  };
  later(world, status === onLine ? HOLDS : AWAY, goOn, from);
};

const roomsAt = areaOf((world: World, zdid: number): LiveRoom[] => {
  const rooms = firstRooms(world, zdid);
  const [, second] = rooms.filter(({ status }) => status === onLine);
  if (second) {
    shaky(world).add(second);
    shake(world, second);
  }
  return rooms;
});

/** Each number begins with the site's. */
const roomBy = (world: World, id: number | string | undefined): LiveRoom | undefined =>
  roomsAt(world, Math.floor(Number(id) / 100) || 0).find((room) => room.id === Number(id));

/** As it is now. */
export const findRoom = (world: World, id: number | string | undefined): LiveRoom | undefined => {
  const room = roomBy(world, id);
  if (room) playOn(world, room);
  return room;
};

/** Moves a room by hand, for good. */
export const steerRoom = (world: World, room: LiveRoom, status: LiveStatus): void => {
  shaky(world).delete(room);
  turnRoom(world, room, status);
};

/** Apps without a site of their own see the largest one's. */
const siteOf = (zdid: number | string | undefined): number => Number(zdid) || 42;

/** A site's rooms of one status: those on air by their crowd, planned ones by their time, replays the latest first. */
export const roomsOf = (world: World, zdid: number | string | undefined, status: LiveStatus): LiveRoom[] =>
  roomsAt(world, siteOf(zdid))
    .filter((room) => room.status === status)
    .toSorted((one, other) => {
      if (status === onPrepare) return one.planned - other.planned;
      return status === onReplay ? other.begun - one.begun : other.crowd - one.crowd;
    });

export const promotedRooms = (world: World, zdid: number | string | undefined): LiveRoom[] =>
  roomsAt(world, siteOf(zdid)).filter(({ isPromoted }) => isPromoted);

export const streamOf = (world: World, id: number): Stream | undefined => roomBy(world, id)?.stream;

/** Seconds of a show that are kept at most. */
const LONGEST = 3600;

/** The recording of a show that is over. */
export const replayOf = ({ id, begun, ended }: LiveRoom, format: string | undefined): LiveReplay => {
  const seconds = recordedSeconds(Math.min(ended - begun, LONGEST));
  const playback_url = `/videos/live/${id}/replay-${seconds}.${format === 'mp4' ? 'mp4' : 'm3u8'}`;
  return { playback_start: begun, playback_end: begun + seconds, playback_url };
};
