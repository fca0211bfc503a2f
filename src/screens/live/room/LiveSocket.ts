import type { Socket } from 'socket.io-client';
import { Toast } from '../../../components/overlay/Toast';
import type { LiveBan, LiveStatus } from '../../../framework/api/records/live';
import {
  ESocketCommonEvent,
  ESocketLiveEvent,
  type ESocketLiveUserStatus,
} from '../../../framework/config/enums/messages';
import { UserToken } from '../../../framework/session/UserToken';
import { Store } from '../../../framework/store/Store';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { updateDictionary } from '../../../utils/common/updateDictionary';
import { connect } from '../../../utils/socket/Socket';
import type { LiveComment } from './CommentLog';

/** What a viewer does. */
export interface Visitor {
  id: string;
  name: string;
  status: string;
}

export interface LiveSocketListeners {
  /** The first connection stands, or the line was lost for good. */
  onConnectionChange: (isOpen: boolean) => void;
  /** The line is lost, and the client tries again. */
  onReconnecting: () => void;
  onStatus: (status: LiveStatus) => void;
  onViewerCount: (count: number) => void;
  onComment: (comment: LiveComment) => void;
  onVisitor: (visitor: Visitor) => void;
  onBans: (userIds: readonly number[]) => void;
  /** Nothing: the anchor shows no goods now. */
  onGoods: (gid?: number) => void;
}

interface ItemsMessage<Item> {
  data?: { items?: readonly Item[] | null } | null;
}

const fetchSocketUrl = async (): Promise<string> => {
  // A failure leaves the room without an address, which is said below.
  if (!Object.keys(Store.get(STATEKEYS.DICTIONARY) ?? {}).length)
    await updateDictionary().catch((error: unknown) => console.log('字典读取失败', error));
  return String(Store.get(STATEKEYS.DICTIONARY_LIVE_SOCKET) ?? '');
};

/** The connection to a live room's server: what is said, shown and done there. */
export class LiveSocket {
  private socket?: Socket;
  /** Names the room that is being connected. */
  private run = {};

  constructor(private readonly listeners: LiveSocketListeners) {}

  get isConnected(): boolean {
    return this.socket?.connected ?? false;
  }

  open = async (id: number | string): Promise<void> => {
    this.close();
    const { run } = this;
    const [address, token] = await Promise.all([fetchSocketUrl(), UserToken.checkToken()]);
    if (run !== this.run) return;
    if (!address) return Toast.info('缺少socket服务地址', 1.5);
    const query = { ZEL_liveId: id, ZEL_userId: Store.get(STATEKEYS.USER_INFO)?.id, token };
    const socket = await connect(address, { query, autoConnect: false });
    if (run !== this.run) return;
    this.socket = socket;
    this.listen(socket);
    socket.connect();
  };

  close = (): void => {
    this.run = {};
    this.socket?.removeAllListeners();
    this.socket?.io.removeAllListeners();
    this.socket?.close();
    this.socket = undefined;
  };

  sendComment = (comment: LiveComment): void => void this.socket?.emit(ESocketLiveEvent.COMMENTS, comment);

  /** Tells the anchor what somebody does with the goods. */
  reportAction = (status: ESocketLiveUserStatus, gid: number): void =>
    void this.socket?.emit(ESocketLiveEvent.USER_STATUS, { status, goods_id: gid });

  private listen(socket: Socket): void {
    const { listeners } = this;
    socket.on(ESocketCommonEvent.connect, () => listeners.onConnectionChange(true));
    socket.on(ESocketCommonEvent.connect_error, () => {
      // After a refusal the client doesn't try again by itself.
      if (socket.active) listeners.onReconnecting();
      else listeners.onConnectionChange(false);
    });
    socket.on(ESocketCommonEvent.disconnect, (reason: string) => {
      if (reason === 'io server disconnect') socket.connect();
    });
    socket.io.on(ESocketCommonEvent.reconnect_failed, () => listeners.onConnectionChange(false));

    socket.on(ESocketLiveEvent.LIVE_STATUS, ({ data }: { data?: { show_status: LiveStatus } | null }) => {
      if (data) listeners.onStatus(data.show_status);
    });
    socket.on(ESocketLiveEvent.NAVY, ({ data }: ItemsMessage<{ number: number }>) => {
      const [crowd] = data?.items ?? [];
      if (crowd) listeners.onViewerCount(crowd.number);
    });
    socket.on(ESocketLiveEvent.AUTHORITY, ({ data }: ItemsMessage<LiveBan>) =>
      listeners.onBans((data?.items ?? []).map(({ user_id }) => Number(user_id))),
    );
    socket.on(ESocketLiveEvent.GOODS, (goods?: { gid?: number }) => listeners.onGoods(goods?.gid));
    socket.on(ESocketLiveEvent.COMMENTS, listeners.onComment);
    // Not everybody has a name.
    socket.on(ESocketLiveEvent.USER_STATUS, (visitor: Visitor) =>
      listeners.onVisitor({ ...visitor, name: visitor.name ?? '' }),
    );
  }
}
