import { findStall } from '../world/stalls/stalls';
import type { Answers } from './answer';

export const order: Answers<'order'> = {
  getOrderDiscount: (world, { sidStr = '' }) =>
    Object.fromEntries(sidStr.split(',').map((sid) => [sid, findStall(world, sid)?.discount ?? 0])),
};
