import { BadRequest } from '../../wire/message';
import { area, type World } from '../World';

/**
 * "Wild" stalls and goods have the longest texts and every badge, to test layouts. They exist only in the scenario
 * "wild".
 */
const wildness = area(() => ({ step: Infinity, isSettled: false }));

/** Makes every other stall wild; only possible before the stalls are created. */
export const growWild = (world: World): void => {
  if (wildness(world).isSettled) throw new BadRequest('"wild" is a beginning: give it to control/reset');
  wildness(world).step = 2;
};

/** For the n-th stall of a site. */
export const isWild = (world: World, n: number): boolean => {
  wildness(world).isSettled = true;
  return n % wildness(world).step === 0;
};
