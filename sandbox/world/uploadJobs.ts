import { accountById, type Account } from './accounts';
import { findGoods } from './goods/goods';
import { goodsPictures } from './goods/goodsPictures';
import { recordShared, UPLOAD } from './shareLogs';
import { area, type World } from './World';

/** Tickets with which the page of an upload tool acts for a user. */
const tickets = area(() => new Map<string, number>());

export const openTicket = (world: World, user: Account): string => {
  const ticket = `u${user.id}-${Math.floor(world.dice.chance('ticket', user.id) * 1e9)}`;
  tickets(world).set(ticket, user.id);
  return ticket;
};

export const ticketHolder = (world: World, ticket: string): Account | undefined =>
  accountById(world, tickets(world).get(ticket) ?? 0);

export interface UploadStep {
  ticket: string;
  gid: string;
  channel: number;
  /** The user's shop over there. */
  shop: string;
  /** Which of the goods' pictures comes, from 0. */
  step: number;
}

/** Uploads one picture of a goods to a shop. With the last one the upload is complete and recorded. */
export const takeStep = (world: World, { ticket, gid, channel, shop, step }: UploadStep) => {
  const user = ticketHolder(world, ticket);
  const goods = findGoods(world, gid);
  if (!user || !goods) return undefined;
  const total = goodsPictures(goods).length;
  const done = Math.min(step + 1, total);
  if (done === total) recordShared(world, user, { gid: goods.gid, channel, type: UPLOAD, shop });
  return { done, total };
};
