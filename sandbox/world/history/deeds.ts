import { dayOf } from '../Clock';
import type { Stall } from '../stalls/stalls';
import { area, type World } from '../World';

/** Somebody came to look; on one day a person counts once at each stall. */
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

interface Deeds {
  visits: Map<string, Visit>;
  follows: Follow[];
}

/** What people of the sandbox did at stalls since the world began. Uploads and orders have books of their own. */
const deeds = area(() => new Map<number, Deeds>());

export const deedsAt = (world: World, { sid }: Pick<Stall, 'sid'>): Deeds => {
  const known = deeds(world).get(sid) ?? { visits: new Map(), follows: [] };
  deeds(world).set(sid, known);
  return known;
};

/** Places that stalls pay for, as goods rows name where they were shown. */
const ADVERTS = /^(train|JFDH|index\.banner|TS|SLSJ)\b/;

export const noteVisit = (world: World, stall: Stall, who: string, spm = ''): void => {
  const time = world.clock.now();
  const { visits } = deedsAt(world, stall);
  const key = `${dayOf(time)} ${who}`;
  if (!visits.has(key)) visits.set(key, { time, who, isAdvertised: ADVERTS.test(spm) });
};

export const noteFollow = (world: World, sid: number, gid?: number): void =>
  void deedsAt(world, { sid }).follows.push({ time: world.clock.now(), gid });
