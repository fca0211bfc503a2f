import { area } from '../World';

/** Seconds that the platform's people need on top of the usual, to look at what stall owners hand in. */
export const reviewDelay = area(() => ({ seconds: 0 }));
