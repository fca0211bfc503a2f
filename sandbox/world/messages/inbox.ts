import type { NoticeRedirect } from '@/framework/api/records/notice';
import { NoticeMsgType } from '@/framework/config/enums/messages';
import type { Account } from '../accounts';
import { areaOf, type World } from '../World';
import { firstMessages } from './firstMessages';

/** A message of the platform in a user's message centre. */
export interface Message {
  id: number;
  kind: NoticeMsgType;
  /** The stall that it is about, if it is for the owner. */
  sid?: number;
  title: string;
  content: string;
  /** Unix seconds. */
  time: number;
  isRead: boolean;
  /** Where a tap leads. */
  opens: NoticeRedirect;
}

/** The latest first. People without a login share one. */
const inboxOf = areaOf((world: World, user: Account | undefined): Message[] => firstMessages(world, user));

/** Stall owners see reported bills among the goods to prepare. */
const kindsIn = (kind: string): string[] => (kind === NoticeMsgType.stock ? [kind, NoticeMsgType.stockRelate] : [kind]);

/** The messages of one kind; `sid` is the stall that the user acts as. */
export const messagesOf = (world: World, user: Account | undefined, kind: string, sid?: number): Message[] =>
  inboxOf(world, user).filter(
    (message) => kindsIn(kind).includes(message.kind) && (message.sid === undefined || message.sid === sid),
  );

export const sendMessage = (world: World, user: Account, message: Omit<Message, 'id' | 'time' | 'isRead'>): void => {
  const inbox = inboxOf(world, user);
  const id = Math.max(user.id * 10000, ...inbox.map((one) => one.id)) + 1;
  inbox.unshift({ ...message, id, time: world.clock.now(), isRead: false });
};

export const markRead = (world: World, user: Account, isMeant: (message: Message) => boolean): void => {
  for (const message of inboxOf(world, user)) if (isMeant(message)) message.isRead = true;
};
