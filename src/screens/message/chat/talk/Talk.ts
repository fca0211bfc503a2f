import { createUuid } from '../../../../framework/config/createUuid';
import type { UnsentMessage } from '../../../../framework/api/records/chat';
import { getChatManager } from '../../../../utils/im/chatConnection';
import { getConversationMessageList, getShopWelcome, type HistoryPage } from '../../../../utils/im/chatHistory';
import {
  EChatElemType,
  fromService,
  fromUnsent,
  type ChatGoods,
  type ChatMessage,
} from '../../../../utils/im/ChatMessage';
import type { ServiceMessage } from '../../../../platform/chat/types';
import { mergeMessages } from './mergeMessages';
import { Outbox } from './Outbox';
import { dropUnsent, unsentTo } from './unsent';

export interface TalkView {
  /** The oldest first. */
  messages: readonly ChatMessage[];
  isLoading: boolean;
  /** Nothing older is kept. */
  isAllLoaded: boolean;
  /** The latest history, or an older page, didn't come. */
  hasFailed: boolean;
}

interface TalkOptions {
  /** Chat accounts. */
  own: string;
  peer: string;
  /** The stall, for its greeting. */
  sid?: number | string;
  onChange: (view: TalkView) => void;
  /** Something new stands at the end. */
  onNews: () => void;
  /** Texts that were not sent. */
  onGivenBack: (texts: string[]) => void;
  /** The other one has said something. */
  onHeard: () => void;
}

export type Said = { type: 'text' | 'image'; content: string } | { type: 'link'; content: string; goods: ChatGoods };

export const IM_CHAT_PAGE_SIZE = 10;
/** Pages read at once after a time without a connection, and for a pull that brought only what is shown. */
const PAGES_AT_ONCE = 5;
/** Seconds that the phone's clock may be ahead. */
const CLOCK_ERROR = 600;

const now = (): number => Math.floor(Date.now() / 1000);

const isSame = (message: ChatMessage, sought: UnsentMessage): boolean =>
  message.type === sought.custom.type &&
  message.content === sought.content &&
  message.goods?.gid === sought.custom.gid &&
  message.timestamp > sought.after;

/** Those that are among the messages, each by one of its own. */
const matchArrived = (sought: readonly UnsentMessage[], messages: readonly ChatMessage[]): UnsentMessage[] => {
  const left = [...messages];
  return sought.filter((message) => {
    const index = left.findIndex((one) => isSame(one, message));
    if (index >= 0) left.splice(index, 1);
    return index >= 0;
  });
};

/** All that one open chat knows: the kept history, what comes live and what is being sent, each message once. */
export class Talk {
  view: TalkView = { messages: [], isLoading: true, isAllLoaded: false, hasFailed: false };

  private page = 0;
  /** What was said since the last answer may be missing. */
  private missesLatest = false;
  private readonly outbox: Outbox;
  private stops: (() => void)[] = [];
  private isStopped = false;

  constructor(private readonly options: TalkOptions) {
    this.outbox = Outbox.open({
      own: options.own,
      peer: options.peer,
      onSent: this.confirm,
      onArrived: (id) => this.remove([id]),
      onFailed: this.giveBack,
      findArrived: this.findArrived,
    });
  }

  async open(): Promise<void> {
    this.listen().catch((error: unknown) => console.log('聊天未连接', error));
    const { sid } = this.options;
    const [, welcome] = await Promise.all([this.loadLatest(), sid ? getShopWelcome(sid) : undefined]);
    if (this.isStopped) return;
    const { own, peer } = this.options;
    const place = this.lastTime();
    const greeting: ChatMessage[] = welcome
      ? [
          {
            id: `welcome-${welcome.id}`,
            fromUserId: peer,
            toUserId: own,
            timestamp: now(),
            place,
            content: welcome.msg,
            type: EChatElemType.TEXT,
          },
        ]
      : [];
    this.show({ messages: mergeMessages(this.view.messages, [...greeting, ...this.outbox.waiting]), isLoading: false });
    this.takeUpUnsent();
    this.options.onNews();
  }

  stop(): void {
    this.isStopped = true;
    for (const stop of this.stops) stop();
  }

  /** The page before those that are shown; more where it brought nothing new. */
  loadEarlier = async (): Promise<void> => {
    if (this.missesLatest) await this.loadLatest();
    const { length } = this.view.messages;
    for (let pages = 0; pages < PAGES_AT_ONCE; pages += 1) {
      if (this.isStopped || this.view.isAllLoaded || this.view.messages.length > length) return;
      if (!(await this.loadPage(this.page + 1))) return;
    }
  };

  send = (said: Said): void => {
    const { own, peer } = this.options;
    const message: ChatMessage = {
      ...said,
      id: createUuid(),
      fromUserId: own,
      toUserId: peer,
      timestamp: now(),
      state: 'sending',
    };
    this.show({ messages: [...this.view.messages, message] });
    this.options.onNews();
    this.outbox.send(message, this.lastTime() || message.timestamp - CLOCK_ERROR);
  };

  /** The user has thrown away what was given back. */
  forgetGivenBack = (): void => {
    const { peer } = this.options;
    const waiting = new Set(this.outbox.waiting.map(({ id }) => id));
    const texts = unsentTo(peer).filter(({ id, custom }) => custom.type === EChatElemType.TEXT && !waiting.has(id));
    dropUnsent(
      peer,
      texts.map(({ id }) => id),
    );
  };

  /** By the service's clock; 0 where nothing is known yet. */
  private lastTime(): number {
    return this.view.messages.findLast(({ recordId, serviceId }) => recordId || serviceId)?.timestamp ?? 0;
  }

  /** Tries a picture or a goods once more. */
  retry = ({ id, content, type, goods }: ChatMessage): void => {
    this.remove([id]);
    this.send({ content, type, goods } as Said);
  };

  private async listen(): Promise<void> {
    const chat = await getChatManager();
    if (this.isStopped) return;
    this.stops = [chat.on('messages', this.hear), chat.on('ready', () => void this.catchUp())];
  }

  private hear = (heard: readonly ServiceMessage[]): void => {
    const { peer } = this.options;
    const news = heard.filter(({ from, to }) => from === peer || to === peer).flatMap((one) => fromService(one) ?? []);
    if (news.length === 0) return;
    this.show({ messages: mergeMessages(this.view.messages, news) });
    this.options.onNews();
    this.options.onHeard();
  };

  /** The service doesn't repeat what was said while the phone had no connection; the history has it. */
  private async catchUp(): Promise<void> {
    if (this.view.isLoading) return;
    const last = this.view.messages.at(-1);
    await this.loadLatest();
    if (this.isStopped || this.view.messages.at(-1) === last) return;
    this.options.onNews();
    this.options.onHeard();
  }

  /** Pages from the newest on, until one joins what is shown already. */
  private async loadLatest(): Promise<void> {
    const known = new Set(this.view.messages.flatMap(({ recordId }) => recordId ?? []));
    const isFirst = this.page === 0;
    for (let page = 1; page <= PAGES_AT_ONCE; page += 1) {
      const read = await this.loadPage(page);
      this.missesLatest = !read;
      if (!read || isFirst || read.isLast || read.items.some(({ recordId = '' }) => known.has(recordId))) return;
    }
    // So much was said meanwhile that the rest comes by pulling.
    this.page = PAGES_AT_ONCE;
    this.show({ isAllLoaded: false });
  }

  private async loadPage(page: number): Promise<HistoryPage | undefined> {
    const { own: fromAccount, peer: toAccount } = this.options;
    try {
      const query = { fromAccount, toAccount, page, pageSize: IM_CHAT_PAGE_SIZE };
      const read = await getConversationMessageList(query);
      if (this.isStopped) return undefined;
      this.page = Math.max(this.page, page);
      const isAllLoaded = this.view.isAllLoaded || read.isLast;
      this.show({ messages: mergeMessages(this.view.messages, read.items), isAllLoaded, hasFailed: false });
      return read;
    } catch (error) {
      console.log('聊天记录读取失败', error);
      this.show({ hasFailed: true });
      return undefined;
    }
  }

  /** Only what the latest history brings anew can be one of them: others were taken before. */
  private findArrived = async (sought: readonly UnsentMessage[]): Promise<UnsentMessage[]> => {
    const { own: fromAccount, peer: toAccount } = this.options;
    const query = { fromAccount, toAccount, page: 1, pageSize: IM_CHAT_PAGE_SIZE };
    const { items } = await getConversationMessageList(query);
    const before = new Set(this.view.messages.map(({ id }) => id));
    this.show({ messages: mergeMessages(this.view.messages, items) });
    const fresh = this.view.messages.filter(({ id, fromUserId }) => fromUserId === fromAccount && !before.has(id));
    return matchArrived(sought, fresh);
  };

  /** What an earlier visit sent without learning whether it arrived. */
  private takeUpUnsent(): void {
    const { own, peer } = this.options;
    const waiting = new Set(this.outbox.waiting.map(({ id }) => id));
    const left = unsentTo(peer).filter(({ id }) => !waiting.has(id));
    const mine = this.view.messages.filter(({ fromUserId, state }) => fromUserId === own && !state);
    const arrived = matchArrived(left, mine);
    dropUnsent(
      peer,
      arrived.map(({ id }) => id),
    );
    const lost = left.filter((message) => !arrived.includes(message)).map((one) => fromUnsent(one, own, peer));
    if (lost.length > 0) this.giveBack(lost);
  }

  /** Texts go back to where they were typed; pictures and goods stay in the chat, to be tried again. */
  private giveBack = (failed: readonly ChatMessage[]): void => {
    const texts = failed.filter(({ type }) => type === EChatElemType.TEXT);
    this.remove(failed.map(({ id }) => id));
    const others = failed.filter((message) => !texts.includes(message));
    this.show({
      messages: [...this.view.messages, ...others.map((one): ChatMessage => ({ ...one, state: 'failed' }))],
    });
    this.options.onGivenBack(texts.map(({ content }) => content));
  };

  private confirm = (id: string, { ID, time }: ServiceMessage): void => {
    const sent = this.view.messages.find((message) => message.id === id);
    if (!sent) return;
    const taken: ChatMessage = { ...sent, serviceId: ID, timestamp: time, state: undefined };
    const others = this.view.messages.filter((message) => message !== sent);
    this.show({ messages: mergeMessages(others, [taken]) });
  };

  private remove(ids: readonly string[]): void {
    this.show({ messages: this.view.messages.filter(({ id }) => !ids.includes(id)) });
  }

  private show(change: Partial<TalkView>): void {
    this.view = { ...this.view, ...change };
    if (!this.isStopped) this.options.onChange(this.view);
  }
}
