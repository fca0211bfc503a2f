import { monotonicNow } from '../../platform/monotonicClock';

/** A time that can be stored. */
export interface Moment {
  /** By the phone's clock, in milliseconds. */
  at: number;
  uptime: number;
  /** Identifies the run of the app in which `uptime` counts. */
  run: number;
}

const run = Math.random();

export const thisMoment = (): Moment => ({ at: Date.now(), uptime: monotonicNow(), run });

/**
 * Milliseconds since the moment. The phone's clock tells it over restarts only: it can be put right at any time. Had it
 * been set back, the moment would seem to lie in the future for hours, hence `Math.abs`.
 */
export const ageOf = (moment: Moment): number =>
  moment.run === run ? monotonicNow() - moment.uptime : Math.abs(Date.now() - moment.at);
