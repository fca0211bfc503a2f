import type { LiveReplay, LiveStatus } from '@/framework/api/records/live';
import { liveItemStatus } from '@/framework/config/enums/messages';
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
const setRoomStatus = (world: World, room: LiveRoom, status: LiveStatus): void => {
  playOn(world, room);
  const now = world.clock.now();
  const [was, is] = [isOnAir(room), isOnAir({ status })];
  if (is && !was) Object.assign(room, { begun: now, ended: 0 });
  if (was && !is) room.ended = now;
  room.status = status;
  room.stream.turn(streamIn(status));
};

/** Seconds that an unstable connection lasts, and that it is then lost. */
const CONNECTED_TIME = 60;
const DISCONNECTED_TIME = 20;

const unstableRooms = area(() => new Set<LiveRoom>());

/** The room loses its connection again and again, until its status is set by hand. */
const loseConnectionRepeatedly = (world: World, room: LiveRoom, from = world.clock.now()): void => {
  const { status } = room;
  const toggle = (due: number): void => {
    if (!unstableRooms(world).has(room)) return;
    setRoomStatus(world, room, status === onLine ? dropline : onLine);
    loseConnectionRepeatedly(world, room, due);
  };
  later(world, status === onLine ? CONNECTED_TIME : DISCONNECTED_TIME, toggle, from);
};

const roomsAt = areaOf((world: World, zdid: number): LiveRoom[] => {
  const rooms = firstRooms(world, zdid);
  const [, second] = rooms.filter(({ status }) => status === onLine);
  if (second) {
    unstableRooms(world).add(second);
    loseConnectionRepeatedly(world, second);
  }
  return rooms;
});

/** Each number begins with the site's. */
const roomBy = (world: World, id: number | string | undefined): LiveRoom | undefined =>
  roomsAt(world, Math.floor(Number(id) / 100) || 0).find((room) => room.id === Number(id));

/** Finds a room and brings its status up to date. */
export const findRoom = (world: World, id: number | string | undefined): LiveRoom | undefined => {
  const room = roomBy(world, id);
  if (room) playOn(world, room);
  return room;
};

/** Sets the status by hand; from then on the connection is stable. */
export const forceRoomStatus = (world: World, room: LiveRoom, status: LiveStatus): void => {
  unstableRooms(world).delete(room);
  setRoomStatus(world, room, status);
};

/** Without a site, the largest one's rooms are used. */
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

/** The maximum length of a recording in seconds. */
const LONGEST = 3600;

/** The recording of a show that is over. */
export const replayOf = ({ id, begun, ended }: LiveRoom, format: string | undefined): LiveReplay => {
  const seconds = recordedSeconds(Math.min(ended - begun, LONGEST));
  const playback_url = `/videos/live/${id}/replay-${seconds}.${format === 'mp4' ? 'mp4' : 'm3u8'}`;
  return { playback_start: begun, playback_end: begun + seconds, playback_url };
};
