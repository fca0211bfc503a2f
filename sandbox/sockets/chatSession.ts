/*
 * Plays the chat service for one connected phone. `handle` applies the faults set for a request,
 * then runs the handler of that name, and whatever the handler throws becomes the `error` of the
 * reply. Logins and chats live in the world, so sessions reach each other through it: `deliver`
 * stores a message and calls the `push` kept in the receiver's login. A session keeps just its own
 * login, and most requests need one that the world still holds.
 */
import type { ChatCustomData } from '@/framework/api/records/chat';
import type { Sandbox } from '../Sandbox';
import {
  closeLogin,
  isPlayed,
  loginOf,
  openLogin,
  signatureOf,
  type ChatLogin,
  type Push,
} from '../world/messages/chatLogins';
import { chatsOf, deleteChat, readChat, addMessage, type Chat, type ChatMessage } from '../world/messages/chats';
import { answerOf } from '../world/messages/stallAnswers';
import { faultsFor } from '../world/faults';
import type { World } from '../world/World';

/** Milliseconds until a stall that nobody plays by hand answers. */
const ANSWER_DELAY = 1500;
const PREFIX = 'C2C';

/**
 * "C2C17" gives "17", the account at the other end.
 */
const peerOf = (conversationID: string): string => conversationID.replace(PREFIX, '');

/**
 * The conversation is named after the other side as the reader sees it. A message from 5 to 7 is
 * in "C2C5" for reader 7 and in "C2C7" for reader 5.
 */
const toMessage = ({ id, from, to, time, text, custom }: ChatMessage, reader: string) => ({
  ID: `m-${id}`,
  conversationID: PREFIX + (from === reader ? to : from),
  from,
  to,
  time,
  payload: { text },
  cloudCustomData: JSON.stringify(custom),
});

const toConversation = ({ peer, last, unread }: Chat) => ({
  conversationID: PREFIX + peer,
  userProfile: { userID: peer, avatar: '' },
  lastMessage: {
    fromAccount: last.from,
    lastTime: last.time,
    payload: { text: last.text },
    cloudCustomData: JSON.stringify(last.custom),
  },
  unreadCount: unread,
});

const conversationsOf = (world: World, account: string) => chatsOf(world, account).map(toConversation);

/**
 * Does nothing for an account without a login, or with one whose phone has disconnected, as
 * `disconnect` clears its `push`.
 */
const pushConversations = (world: World, account: string): void =>
  loginOf(world, account)?.push?.('conversations', conversationsOf(world, account));

/** Delivers a message, and lets a stall that nobody plays by hand answer. */
const deliver = (world: World, said: Omit<ChatMessage, 'id' | 'time'>): ChatMessage => {
  const message = addMessage(world, said);
  // The message itself is pushed to the receiver alone; the writer gets it as the reply to `send`.
  // Both then get fresh conversation lists, which have to follow `addMessage` to contain it.
  loginOf(world, message.to)?.push?.('messages', [toMessage(message, message.to)]);
  pushConversations(world, message.to);
  pushConversations(world, message.from);
  const answer = isPlayed(world, message.to) ? undefined : answerOf(world, message);
  // The answer takes the same way with sender and receiver swapped, so it is stored and pushed
  // like a typed message. It comes later, after `send` has returned.
  if (answer) setTimeout(() => deliver(world, { from: message.to, to: message.from, ...answer }), ANSWER_DELAY);
  return message;
};

interface RequestParams {
  userID?: string;
  userSig?: string;
  session?: number;
  ids?: string[];
  to?: string;
  text?: string;
  cloudCustomData?: string;
  conversationID?: string;
}

const wait = (seconds: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, seconds * 1000));

/** One phone's connection to the chat service. Faults such as one on "chat.send" apply here, too. */
export const createChatSession = (sandbox: Sandbox, push: Push) => {
  let login: ChatLogin | undefined;

  const signedIn = (): ChatLogin => {
    // Compares the objects, not the accounts: once the world holds another login for this account,
    // this session no longer counts as signed in.
    if (login && loginOf(sandbox.world, login.account) === login) return login;
    throw new Error('聊天账号未登录');
  };

  const handlers: Record<string, (given: RequestParams) => unknown> = {
    login: ({ userID = '', userSig }) => {
      const { world } = sandbox;
      if (userSig !== signatureOf(world, userID)) throw new Error('签名无效');
      const former = loginOf(world, userID);
      // A second login on the same connection keeps its session number and kicks nobody out.
      if (former && former === login) return { session: former.session, repeatLogin: true };
      // The former phone must hear of this before `openLogin` registers the new login with this
      // session's `push`.
      former?.push?.('kickedOut');
      login = openLogin(world, userID, push);
      return { session: login.session, repeatLogin: false };
    },
    /** Resumes the login after a lost connection, unless another phone has signed in to the account meanwhile. */
    resume: ({ userID = '', session }) => {
      const former = loginOf(sandbox.world, userID);
      if (former?.session !== session) {
        push('kickedOut');
        throw new Error('聊天账号已在其他设备登录');
      }
      // `Object.assign` changes the login that the world already holds and returns that same
      // object, so the comparison in `signedIn` succeeds and later messages go to the new
      // connection.
      login = Object.assign(former ?? {}, { push }) as ChatLogin;
    },
    logout: () => {
      if (login) closeLogin(sandbox.world, login);
      login = undefined;
    },
    conversations: ({ ids }) =>
      conversationsOf(sandbox.world, signedIn().account).filter(
        ({ conversationID }) => !ids || ids.includes(conversationID),
      ),
    send: ({ to = '', text = '', cloudCustomData = '{}' }) => {
      const from = signedIn().account;
      const custom = JSON.parse(cloudCustomData) as ChatCustomData;
      return toMessage(deliver(sandbox.world, { from, to, text, custom }), from);
    },
    // The new list is pushed after the change, so the phone sees the unread count as it is now.
    read: ({ conversationID = '' }) => {
      const { account } = signedIn();
      readChat(sandbox.world, account, peerOf(conversationID));
      pushConversations(sandbox.world, account);
    },
    delete: ({ conversationID = '' }) => {
      const { account } = signedIn();
      deleteChat(sandbox.world, account, peerOf(conversationID));
      pushConversations(sandbox.world, account);
    },
  };

  return {
    /** Undefined when a fault loses the answer. */
    handle: async (name: string, given: RequestParams): Promise<{ data?: unknown; error?: string } | undefined> => {
      // Looked up anew for each request, so a fault set during a session takes effect at once.
      const fault = faultsFor(sandbox.world, `chat.${name}`);
      if (fault.delay) await wait(fault.delay);
      if (fault.code || fault.status) return { error: fault.msg ?? '聊天服务出错' };
      try {
        // The handler has run even if the answer is then lost: a cut-off `send` has stored and
        // delivered its message, as when a real connection breaks too late.
        const data = await handlers[name]?.(given);
        return fault.isCutOff ? undefined : { data };
      } catch (error) {
        return { error: (error as Error).message };
      }
    },
    /** The phone has disconnected. */
    disconnect: (): void => {
      // After a resume on a new connection the login carries that one's `push`. The old
      // connection's late disconnect must then leave it alone.
      if (login?.push === push) Object.assign(login, { push: undefined, leftAt: sandbox.world.clock.now() });
    },
  };
};

export type ChatSession = ReturnType<typeof createChatSession>;
