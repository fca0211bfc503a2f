/*
 * Each entry hands `addFault` one object whose fields pick the trouble: a delay, a cut-off answer
 * or an error status.
 */
import { addFault } from '../world/faults';
import type { Scenario } from './index';

/** Bad networks and bad servers. */
export const network: Record<string, Scenario> = {
  slow: (world) => addFault(world, { delay: 2 }),
  'very-slow': (world) => addFault(world, { delay: 12 }),
  flaky: (world) => addFault(world, { every: 3, isCutOff: true }),
  'server-error': (world) => addFault(world, { status: 500 }),
};
