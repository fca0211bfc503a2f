import type { Sandbox } from './Sandbox';
import { beginScenario } from './scenarios/index';
import { readJson, type WireRequest } from './wire/message';
import { addFault, clearFaults, type Fault } from './world/faults';

/**
 * Moves the sandbox from outside, for tests and for trying things by hand:
 * `curl -d '{"scenario":"slow"}' <sandbox>/control/reset`.
 */
const commands: Record<string, (sandbox: Sandbox, given: Record<string, unknown>) => unknown> = {
  /** A new world, with the scenario and seed given. */
  reset: (sandbox, given) => sandbox.reset(given),
  /** Adds a scenario to the world as it is. */
  scenario: (sandbox, { name }) => beginScenario(sandbox.world, String(name)),
  clock: (sandbox, { seconds }) => sandbox.world.clock.advance(Number(seconds)),
  fault: (sandbox, given) => addFault(sandbox.world, given as Fault),
  heal: (sandbox) => clearFaults(sandbox.world),
  calls: (sandbox) => sandbox.calls,
};

export const control = (sandbox: Sandbox, request: WireRequest): unknown => {
  const name = request.url.pathname.split('/')[2] ?? '';
  const command = commands[name];
  if (!command) return { error: `unknown command; there are ${Object.keys(commands).join(', ')}` };
  return { data: command(sandbox, readJson(request)) ?? null };
};
