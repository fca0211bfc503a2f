import type { UnsentMessage } from '../../../../framework/api/records/chat';
import type { ChatInstance, ServiceMessage } from '../../../../platform/chat/types';
import { getAccountSync } from '../../../../utils/im/chatAccounts';
import { getChatManager, isChatUsedElsewhere, waitForChat } from '../../../../utils/im/chatConnection';
import { chatLogin } from '../../../../utils/im/chatLogin';
import { toCustomData, type ChatMessage } from '../../../../utils/im/ChatMessage';
import { markRepeated, removeUnsent, saveUnsent, unsentTo } from './unsent';

interface OutboxOptions {
  /** Chat accounts. */
  own: string;
  peer: string;
  onSent: (id: string, confirmed: ServiceMessage) => void;
  /** Found in the history although the service never confirmed it. */
  onArrived: (id: string) => void;
  /** Everything that waited behind a failed message fails with it, so that nothing overtakes it. */
  onFailed: (messages: readonly ChatMessage[], error: unknown) => void;
  /** Returns the messages that are in the latest history. Rejects when the history can't be loaded. */
  findArrived: (messages: readonly UnsentMessage[]) => Promise<readonly UnsentMessage[]>;
}

const hasSameContent = (one: UnsentMessage, other: UnsentMessage): boolean =>
  one.content === other.content && one.custom.type === other.custom.type && one.custom.gid === other.custom.gid;

/** Removes texts that have arrived after all from the start of a text that was made of returned ones. */
const removeArrivedTexts = (
  text: string,
  returned: readonly UnsentMessage[],
  arrived: readonly UnsentMessage[],
): string => {
  let rest = text;
  const left: string[] = [];
  for (const one of returned) {
    if (one.custom.type !== 'text' || !`${rest} `.startsWith(`${one.content} `)) continue;
    rest = rest.slice(one.content.length).trimStart();
    if (!arrived.includes(one)) left.push(one.content);
  }
  return [...left, rest].filter(Boolean).join(' ');
};

/** Waits for a short interruption to end, then signs in again if necessary. */
const connectChat = async (): Promise<ChatInstance> => {
  const chat = await getChatManager();
  if (isChatUsedElsewhere() || (await waitForChat())) return chat;
  const { isOk, msg } = await chatLogin();
  if (!isOk) throw new Error(msg);
  return getChatManager();
};

/** Outboxes with unsent messages: they go on sending after their screen has closed. */
const busy = new Map<string, Outbox>();

/** Sends messages one after the other. Before a retry it checks whether the last attempt has arrived after all. */
export class Outbox {
  waiting: ChatMessage[] = [];

  private constructor(private options: OutboxOptions) {}

  /** A chat that is opened again takes over what is still being sent. */
  static open(options: OutboxOptions): Outbox {
    const outbox = busy.get(`${options.own} ${options.peer}`) ?? new Outbox(options);
    outbox.options = options;
    return outbox;
  }

  /**
   * `after` is the time of the last message before it, by the service's clock; `repeated` are the ids of those that
   * have failed and are contained in it.
   */
  send(message: ChatMessage, after: number, repeated: readonly string[]): void {
    const { peer } = this.options;
    markRepeated(peer, repeated);
    saveUnsent(peer, { id: message.id, content: message.content, custom: toCustomData(message), after });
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
        removeUnsent(this.options.peer, [message.id]);
        this.waiting = this.waiting.slice(1);
      } catch (error) {
        console.log('消息未发出', error);
        const failed = this.waiting;
        this.waiting = [];
        this.options.onFailed(failed, error);
      }
    }
    busy.delete(key);
  }

  private async deliver(message: ChatMessage): Promise<void> {
    const { id } = message;
    const { peer } = this.options;
    // Undefined once its user has signed out.
    const read = (): UnsentMessage | undefined => unsentTo(peer).find((one) => one.id === id);
    const stored = read();
    if (!stored) return;
    const content = await this.removeArrivedText(stored);
    if (!read()) return;
    // The chat may have been reopened meanwhile: `options` are those of the current screen.
    if (content === '') return this.options.onArrived(id);
    const updated = { ...stored, content };
    if (content !== stored.content) {
      this.waiting = [{ ...message, content }, ...this.waiting.slice(1)];
      saveUnsent(peer, updated);
    }
    const chat = await connectChat();
    // Another user may have signed in meanwhile.
    if (getAccountSync()?.account !== this.options.own) return;
    try {
      const confirmed = await chat.sendMessage({
        to: peer,
        text: content,
        cloudCustomData: JSON.stringify(updated.custom),
      });
      this.options.onSent(id, confirmed);
    } catch (error) {
      if (!read()) return;
      if ((await this.options.findArrived([updated])).length === 0) throw error;
      this.options.onArrived(id);
    }
  }

  /**
   * Checks what became of earlier messages: their texts were returned to the input field, so this one may contain them.
   * Returns the part that still has to be sent.
   */
  private async removeArrivedText(message: UnsentMessage): Promise<string> {
    const { peer } = this.options;
    const waiting = new Set(this.waiting.map(({ id }) => id));
    // Texts of an earlier session that the user hasn't got back yet have a turn of their own.
    const unconfirmed = unsentTo(peer).filter(
      ({ id, custom, isRepeated }) => !waiting.has(id) && (isRepeated || custom.type !== 'text'),
    );
    if (unconfirmed.length === 0) return message.content;
    const arrived = await this.options.findArrived(unconfirmed);
    for (const { id } of arrived) this.options.onArrived(id);
    // Pictures and goods that didn't arrive stay in the chat with a retry button.
    const resolved = unconfirmed.filter(
      (one) => arrived.includes(one) || one.custom.type === 'text' || hasSameContent(one, message),
    );
    removeUnsent(
      peer,
      resolved.map(({ id }) => id),
    );
    if (arrived.some((one) => hasSameContent(one, message))) return '';
    if (arrived.length === 0 || message.custom.type !== 'text') return message.content;
    return removeArrivedTexts(message.content, unconfirmed, arrived);
  }
}
