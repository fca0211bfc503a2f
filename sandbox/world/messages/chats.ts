/*
 * Keeps the messages of a world in one list whose ids rise from front to back, and two marks for
 * each owner and peer. Chat lists, unread counts and deletions are worked out from these when
 * asked; no message is ever taken out of the list. The first access fills both from the scripted
 * chats. Afterwards addMessage extends the list, while readChat and deleteChat only move the
 * marks.
 */
import type { ChatCustomData } from '@/framework/api/records/chat';
import { area, type World } from '../World';
import { firstChats } from './firstChats';

/** A message between two accounts, named "u:" and the user's id or "s:" and the stall's. */
export interface ChatMessage {
  id: number;
  from: string;
  to: string;
  /** Unix seconds. */
  time: number;
  text: string;
  custom: ChatCustomData;
}

/** The ids of the last read and the last deleted message of a chat. */
interface ReadState {
  read: number;
  deleted: number;
}

export interface Chat {
  peer: string;
  last: ChatMessage;
  unread: number;
}

const chats = area((world) => {
  const first = firstChats(world);
  const messages = first.flatMap(({ said }) => said).toSorted((one, other) => one.time - other.time);
  // Ids follow the time order over all chats together, so comparing two ids tells which message
  // came first.
  const numbered = messages.map((message, index): ChatMessage => ({ ...message, id: index + 1 }));
  const readStates = new Map<string, ReadState>();
  for (const { owner, peer, unread } of first) {
    // Only received messages count as unread, so the mark goes on the one before the last `unread`
    // of them. With two received and two unread, at(-3) finds nothing and the mark is 0, which
    // leaves both unread.
    const received = numbered.filter(({ from, to }) => from === peer && to === owner);
    readStates.set(`${owner}|${peer}`, { read: received.at(-1 - unread)?.id ?? 0, deleted: 0 });
  }
  return { messages: numbered, marks: readStates };
});

const readStateOf = (world: World, owner: string, peer: string): ReadState => {
  const { marks } = chats(world);
  const own = marks.get(`${owner}|${peer}`) ?? { read: 0, deleted: 0 };
  // The default is stored too, because callers change the returned object and the change would
  // otherwise be lost.
  marks.set(`${owner}|${peer}`, own);
  return own;
};

const isBetween = ({ from, to }: ChatMessage, one: string, other: string): boolean =>
  (from === one && to === other) || (from === other && to === one);

/** All messages between two accounts, the latest first. Deleting a chat takes it from the list, not from here. */
export const messagesBetween = (world: World, one: string, other: string): ChatMessage[] =>
  chats(world)
    .messages.filter((message) => isBetween(message, one, other))
    .toReversed();

/** An account's chats, the latest first. */
export const chatsOf = (world: World, owner: string): Chat[] => {
  const found = new Map<string, Chat>();
  // Going backwards makes the first message met for a peer its `last`, and the map's insertion
  // order puts the latest chat first.
  for (const message of chats(world).messages.toReversed()) {
    if (message.from !== owner && message.to !== owner) continue;
    const peer = message.from === owner ? message.to : message.from;
    const { read, deleted } = readStateOf(world, owner, peer);
    // A message that arrives after the deletion has a higher id, so it brings the chat back,
    // counting only what is new.
    if (message.id <= deleted) continue;
    const chat = found.get(peer) ?? { peer, last: message, unread: 0 };
    found.set(peer, chat);
    if (message.from === peer && message.id > read) chat.unread += 1;
  }
  return [...found.values()];
};

export const addMessage = (world: World, said: Omit<ChatMessage, 'id' | 'time'>): ChatMessage => {
  const { messages } = chats(world);
  // Needs the last element to hold the highest id; an empty list starts at 1.
  const message = { ...said, id: (messages.at(-1)?.id ?? 0) + 1, time: world.clock.now() };
  messages.push(message);
  return message;
};

const lastId = (world: World, owner: string, peer: string): number => messagesBetween(world, owner, peer)[0]?.id ?? 0;

export const readChat = (world: World, owner: string, peer: string): void => {
  readStateOf(world, owner, peer).read = lastId(world, owner, peer);
};

export const deleteChat = (world: World, owner: string, peer: string): void => {
  // Marking the chat as read as well keeps `read` from lagging behind `deleted`. Without any
  // message both become 0.
  const last = lastId(world, owner, peer);
  Object.assign(readStateOf(world, owner, peer), { read: last, deleted: last });
};
