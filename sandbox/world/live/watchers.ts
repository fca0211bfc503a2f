import { liveItemStatus } from '@/framework/config/enums/messages';
import { areaOf, type World } from '../World';
import type { LiveRoom } from './LiveRoom';

/** The connected viewers of a room, one object for each connection. */
export const watchersOf = areaOf((_world: World, _room: LiveRoom) => new Set<object>());

/** Seconds between changes of the simulated number of viewers. */
const TIDE = 10;

/** How many a room says are watching. */
export const crowdOf = (world: World, room: LiveRoom): number => {
  if (room.status !== liveItemStatus.onLine && room.status !== liveItemStatus.dropline) return 0;
  const tide = world.dice.between(0, 30, 'crowd', room.id, Math.floor(world.clock.now() / TIDE));
  return room.crowd + tide + watchersOf(world, room).size;
};
