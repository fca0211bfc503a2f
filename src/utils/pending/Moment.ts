import { monotonicNow } from '@/platform/monotonicClock';

/** A time that can be stored. */
export interface Moment {
  /** By the phone's clock, in milliseconds. */
  at: number;
  uptime: number;
  /** The same without the time for which the phone sleeps. */
  awake: number;
  /** Identifies the run of the app in which `uptime` and `awake` count. */
  run: number;
}

const run = Math.random();

export const thisMoment = (): Moment => ({ at: Date.now(), uptime: monotonicNow(), awake: performance.now(), run });

/**
 * Milliseconds since the moment. The phone's clock tells it over restarts only: it can be put right at any time. Had it
 * been set back, the moment would seem to lie in the future for hours, hence `Math.abs`.
 */
export const ageOf = (moment: Moment): number =>
  moment.run === run ? monotonicNow() - moment.uptime : Math.abs(Date.now() - moment.at);

/**
 * The same at the least, for what must not be thought over too early: `monotonicNow()` takes a clock that is set forward
 * for a long sleep. After a real one, this age is too low.
 */
export const leastAgeOf = (moment: Moment): number =>
  moment.run === run ? performance.now() - moment.awake : ageOf(moment);
