import { dayOf } from '../Clock';
import type { Stall } from '../stalls/stalls';
import { area, type World } from '../World';

/** A visit to a stall; each person counts once a day. */
export interface Visit {
  time: number;
  who: string;
  /** Led there by an advert. */
  isAdvertised: boolean;
}

/** Somebody began to follow a goods, or without one the stall itself. */
export interface Follow {
  time: number;
  gid?: number;
}

interface StallEvents {
  visits: Map<string, Visit>;
  follows: Follow[];
}

/** Visits and follows of each stall since the world was created. Uploads and orders are stored elsewhere. */
const stallEvents = area(() => new Map<number, StallEvents>());

export const eventsAt = (world: World, { sid }: Pick<Stall, 'sid'>): StallEvents => {
  const known = stallEvents(world).get(sid) ?? { visits: new Map(), follows: [] };
  stallEvents(world).set(sid, known);
  return known;
};

/** Paid positions, as `spm` names them. */
const ADVERTS = /^(train|JFDH|index\.banner|TS|SLSJ)\b/;

export const recordVisit = (world: World, stall: Stall, who: string, spm = ''): void => {
  const time = world.clock.now();
  const { visits } = eventsAt(world, stall);
  const key = `${dayOf(time)} ${who}`;
  if (!visits.has(key)) visits.set(key, { time, who, isAdvertised: ADVERTS.test(spm) });
};

export const recordFollow = (world: World, sid: number, gid?: number): void =>
  void eventsAt(world, { sid }).follows.push({ time: world.clock.now(), gid });
