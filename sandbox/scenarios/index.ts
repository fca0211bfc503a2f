import { BadRequest } from '../wire/message';
import type { World } from '../world/World';
import { media } from './media';
import { network } from './network';
import { notices } from './notices';
import { people } from './people';
import { sessions } from './sessions';
import { sites } from './sites';
import { updates } from './updates';

export type Scenario = (world: World) => void;

/** Named initial states of the world. One file per theme; each adds its own names. */
const scenarios: Record<string, Scenario> = {
  ...people,
  ...sessions,
  ...network,
  ...updates,
  ...notices,
  ...sites,
  ...media,
};

export const scenarioNames = Object.keys(scenarios);

/** Several at once are joined by a comma: "buyer-full,slow". */
export const beginScenario = (world: World, names: string): void => {
  const chosen = names.split(',').map((name) => {
    const scenario = Object.hasOwn(scenarios, name) ? scenarios[name] : undefined;
    if (!scenario) throw new BadRequest(`No scenario "${name}"; there are ${scenarioNames.join(', ')}`);
    return scenario;
  });
  for (const begin of chosen) begin(world);
};
