import { createRef } from 'react';
import { Toast } from '../../../components/overlay/Toast';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { GoodsDetail } from '../../../framework/api/records/goods';
import type { LiveStatus } from '../../../framework/api/records/live';
import type { ESocketLiveUserStatus } from '../../../framework/config/enums/messages';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { monotonicNow } from '../../../platform/monotonicClock';
import { fetchGoodsRecord } from '../../../utils/item/fetchGoodsRecord';
import { CommentLog } from './CommentLog';
import { LiveSocket } from './LiveSocket';
import type { LiveVisitorTicker } from './overlay/LiveVisitorTicker';
import { toComment } from './toComment';
import { chinaNow } from '../../../framework/date/ChinaTime';

export interface RoomChatView {
  /** "lost": nothing connects again by itself. */
  connection: 'none' | 'open' | 'lost';
  disableSendComment: boolean;
  /** What the anchor shows. */
  promoteGoods?: GoodsDetail;
}

interface RoomListeners {
  onStatus: (status: LiveStatus) => void;
  onViewerCount: (count: number) => void;
  /** Nobody looks at the comments. */
  isSmall: () => boolean;
}

/** Seconds of talk that somebody who comes in can read. */
const HISTORY = 180;
/** Milliseconds between two words about a line that comes and goes. */
const NOTICE_INTERVAL = 10_000;

const initialView: RoomChatView = { connection: 'none', disableSendComment: false };

const now = (): number => chinaNow().unix;

/** All that happens between the people of a room that is on air. It goes on while nobody looks. */
export class RoomChat {
  view = initialView;
  readonly comments = new CommentLog();
  readonly ticker = createRef<LiveVisitorTicker>();
  /** Words that are being typed: they outlive a lost network. */
  draft = '';
  private listeners = new Set<() => void>();
  private lastRetryNotice = 0;
  /** Each coming in is one: late answers of an earlier one don't count. */
  private visit?: { live_id: number };
  /** The latest counts: an earlier one may be answered later. */
  private shownGid?: number;

  private readonly socket = new LiveSocket({
    onConnectionChange: (isOpen) => this.show({ connection: isOpen ? 'open' : 'lost' }),
    onReconnecting: () => this.showRetryNotice(),
    onStatus: (status) => this.room.onStatus(status),
    onViewerCount: (count) => this.room.onViewerCount(count),
    onComment: (comment) => this.comments.addMsg([comment]),
    onVisitor: (visitor) => this.ticker.current?.addVisitor(visitor),
    onBans: (userIds) => this.applyBans(userIds),
    onGoods: (gid) => void this.showGoods(gid),
  });

  constructor(private readonly room: RoomListeners) {}

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  read = (): RoomChatView => this.view;

  /** Those who come in hear what was said last. */
  join = async (live_id: number): Promise<void> => {
    const visit = (this.visit = { live_id });
    const history = { live_id, start: now() - HISTORY, pageSize: 2000, page: 1 };
    const [bans, said] = await Promise.allSettled([
      ApiClient.live.getBannedList({ live_id }),
      this.comments.read().length > 0 ? undefined : ApiClient.live.getLiveComment(history),
    ]);
    if (visit !== this.visit) return;
    // Without the list the server refuses the comment itself, and tells who may not write.
    if (bans.status === 'fulfilled')
      this.applyBans(bans.value.data.items.filter((ban) => Number(ban.live_id) === live_id).map((ban) => ban.user_id));
    if (said.status === 'fulfilled' && said.value) this.comments.addMsg(said.value.data.items.map(toComment));
    await this.socket.open(live_id).catch((error: unknown) => {
      console.log('直播间连接失败', error);
      this.show({ connection: 'lost' });
    });
  };

  leave = (): void => {
    this.close();
    this.visit = undefined;
    this.shownGid = undefined;
    this.draft = '';
    this.comments.clean();
    this.show({ ...initialView, promoteGoods: undefined });
  };

  close = (): void => this.socket.close();

  reconnect = (): void => {
    if (!this.visit || this.view.connection !== 'lost') return;
    this.show({ connection: 'none' });
    void this.join(this.visit.live_id);
  };

  /** Answers whether the words may go from the field. */
  sendComment = (text: string): boolean => {
    if (!this.socket.isConnected) {
      Toast.fail('连接失败', 2);
      return false;
    }
    if (this.view.disableSendComment) {
      Toast.info('您已被禁言', 1.5);
      return true;
    }
    if (!text) return false;
    const { nick, account = '' } = Store.get(STATEKEYS.USER_INFO) ?? {};
    this.socket.sendComment({ type: 'normal', nick: nick || account, text, created: now() });
    return true;
  };

  /** Tells the anchor what somebody does with the goods. */
  reportAction = (status: ESocketLiveUserStatus, gid: number): void => this.socket.reportAction(status, gid);

  private show(change: Partial<RoomChatView>): void {
    this.view = { ...this.view, ...change };
    this.listeners.forEach((listener) => listener());
  }

  /** Not while people look at goods, nor at every attempt. */
  private showRetryNotice(): void {
    if (this.room.isSmall() || monotonicNow() - this.lastRetryNotice < NOTICE_INTERVAL) return;
    this.lastRetryNotice = monotonicNow();
    Toast.info('连接失败，正在重新连接...', 1);
  }

  private applyBans(userIds: readonly number[]): void {
    const { id } = Store.get(STATEKEYS.USER_INFO) ?? {};
    this.show({ disableSendComment: userIds.map(Number).includes(Number(id)) });
  }

  private async showGoods(gid?: number): Promise<void> {
    this.shownGid = gid;
    const promoteGoods = gid ? await fetchGoodsRecord(gid).catch(() => undefined) : undefined;
    if (gid === this.shownGid) this.show({ promoteGoods });
  }
}
