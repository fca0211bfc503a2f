import { dropAccessTokens } from '../wire/gateway';
import { expireSessions } from '../world/sessions';
import type { Scenario } from './index';

/** Scenarios for the session of the signed-in user. The phone number chooses the user, see `people`. */
export const sessions: Record<string, Scenario> = {
  guest: () => undefined,
  'token-expired': (world) => expireSessions(world, true),
  'session-lost': (world) => expireSessions(world, false),
  'access-token': (world) => dropAccessTokens(world),
  /** The phone's clock runs 20 minutes behind the platform's. */
  'clock-skew': (world) => world.clock.advance(20 * 60),
};
