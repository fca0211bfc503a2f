import type { UnsentMessage } from '../../../../framework/api/records/chat';
import type { ChatInstance, ServiceMessage } from '../../../../platform/chat/types';
import { getChatManager, isTakenElsewhere, waitForChat } from '../../../../utils/im/chatConnection';
import { chatLogin } from '../../../../utils/im/chatLogin';
import { toCustomData, type ChatMessage } from '../../../../utils/im/ChatMessage';
import { dropUnsent, keepUnsent, unsentTo } from './unsent';

interface OutboxOptions {
  /** Chat accounts. */
  own: string;
  peer: string;
  onSent: (id: string, taken: ServiceMessage) => void;
  /** The history has it, although the service never said that it took it. */
  onArrived: (id: string) => void;
  /** Everything that waited behind a failed message fails with it, so that nothing overtakes it. */
  onFailed: (messages: readonly ChatMessage[]) => void;
  /** Those of the messages that the latest history has. Fails when it can't be read. */
  findArrived: (messages: readonly UnsentMessage[]) => Promise<readonly UnsentMessage[]>;
}

const saysSame = (one: UnsentMessage, other: UnsentMessage): boolean =>
  one.content === other.content && one.custom.type === other.custom.type && one.custom.gid === other.custom.gid;

/** A connection that is broken for a moment is waited for. */
const enterChat = async (): Promise<ChatInstance> => {
  const chat = await getChatManager();
  if (isTakenElsewhere() || (await waitForChat())) return chat;
  const { isOk, msg } = await chatLogin();
  if (!isOk) throw new Error(msg);
  return getChatManager();
};

/** Those that are sending: they go on when their screen has closed. */
const busy = new Map<string, Outbox>();

/** Sends one message after the other. Before it sends again it looks whether the last time went well after all. */
export class Outbox {
  waiting: ChatMessage[] = [];

  private constructor(private options: OutboxOptions) {}

  /** A chat that is opened again takes over what is still being sent. */
  static open(options: OutboxOptions): Outbox {
    const outbox = busy.get(`${options.own} ${options.peer}`) ?? new Outbox(options);
    outbox.options = options;
    return outbox;
  }

  /** `after` is the time of the last message before it, by the service's clock. */
  send(message: ChatMessage, after: number): void {
    keepUnsent(this.options.peer, { id: message.id, content: message.content, custom: toCustomData(message), after });
    this.waiting.push(message);
    if (this.waiting.length === 1) void this.run();
  }

  private async run(): Promise<void> {
    const key = `${this.options.own} ${this.options.peer}`;
    busy.set(key, this);
    while (this.waiting[0]) {
      const [message] = this.waiting;
      try {
        await this.deliver(message);
        dropUnsent(this.options.peer, [message.id]);
        this.waiting = this.waiting.slice(1);
      } catch (error) {
        console.log('消息未发出', error);
        const failed = this.waiting;
        this.waiting = [];
        this.options.onFailed(failed);
      }
    }
    busy.delete(key);
  }

  private async deliver({ id, content }: ChatMessage): Promise<void> {
    const { peer, onSent, onArrived, findArrived } = this.options;
    const kept = unsentTo(peer).find((message) => message.id === id);
    // Its user has signed out.
    if (!kept) return;
    if (await this.hasArrivedBefore(kept)) return onArrived(id);
    const chat = await enterChat();
    try {
      onSent(id, await chat.sendMessage({ to: peer, text: content, cloudCustomData: JSON.stringify(kept.custom) }));
    } catch (error) {
      if ((await findArrived([kept])).length === 0) throw error;
      onArrived(id);
    }
  }

  /** Settles what became of earlier messages: their texts were given back, and this may be one of them. */
  private async hasArrivedBefore(message: UnsentMessage): Promise<boolean> {
    const { peer, onArrived, findArrived } = this.options;
    const waiting = new Set(this.waiting.map(({ id }) => id));
    const doubtful = unsentTo(peer).filter(({ id }) => !waiting.has(id));
    if (doubtful.length === 0) return false;
    const arrived = await findArrived(doubtful);
    for (const { id } of arrived) onArrived(id);
    // Pictures and goods that didn't arrive still stand in the chat, to be tried again.
    const settled = doubtful.filter(
      (one) => arrived.includes(one) || one.custom.type === 'text' || saysSame(one, message),
    );
    dropUnsent(
      peer,
      settled.map(({ id }) => id),
    );
    return arrived.some((one) => saysSame(one, message));
  }
}
