import { BadRequest } from '../../wire/message';
import { area, type World } from '../World';

/** What is wild is as long in every text and as laden as it can be. An ordinary world has nothing of that. */
const wildness = area(() => ({ step: Infinity, isSettled: false }));

/** Every other stall, where it is still open which stalls there are. */
export const growWild = (world: World): void => {
  if (wildness(world).isSettled) throw new BadRequest('"wild" is a beginning: give it to control/reset');
  wildness(world).step = 2;
};

/** For the n-th stall of a site. */
export const isWild = (world: World, n: number): boolean => {
  wildness(world).isSettled = true;
  return n % wildness(world).step === 0;
};
