import { recordVisit } from '../../world/history/stallEvents';
import { boardsOf, placeOn } from '../../world/stalls/rankings';
import { findStall, type Stall } from '../../world/stalls/stalls';
import type { World } from '../../world/World';
import { refuse } from '../../world/refuse';
import { signedIn, type Caller } from '../answer';

export const stallOf = (world: World, sid: number | string | undefined): Stall =>
  findStall(world, sid) ?? refuse('档口不存在');

/** The caller's own stall; rejects the call for any other. */
export const ownStallOf = (world: World, caller: Caller, sid: number | string | undefined): Stall => {
  const stall = findStall(world, sid);
  if (!stall || stall.ownerId !== signedIn(caller).id) refuse('您不是该档口的店主');
  return stall;
};

/** Records a visitor of a stall or its goods, except its owner. */
export const seeVisitor = (world: World, stall: Stall, { user, device }: Caller, spm?: string): void => {
  if (!user || user.id !== stall.ownerId) recordVisit(world, stall, String(user?.id ?? device), spm);
};

/** Its place on the site's total board; 0 without one. */
export const rankingOf = (world: World, stall: Stall): number =>
  placeOn(boardsOf(world, stall.zdid, 'total')[0], stall);
