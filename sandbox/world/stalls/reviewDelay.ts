import { area } from '../World';

/** Additional seconds for the review of what stall owners submit. */
export const reviewDelay = area(() => ({ seconds: 0 }));
