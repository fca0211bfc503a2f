import { createRef } from 'react';
import { AppState, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Toast } from '@/components/overlay/Toast';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';
import { announce } from '@/platform/announce';
import type { RequestError } from '@/framework/api/RequestError';
import { toRequestError } from '@/framework/api/toRequestError';
import { shopIdOf } from '@/utils/im/chatAccounts';
import { isChatUsedElsewhere } from '@/utils/im/chatConnection';
import { fetchDropship, isDropshipReady } from '@/utils/item/dropship';
import { EChatElemType, type ChatMessage } from '@/utils/im/ChatMessage';
import { ChatHeader } from './ChatHeader';
import { findAccounts, type ChatAccounts } from './findAccounts';
import { ChatInputBar } from './input/ChatInputBar';
import { LINE_HEIGHT } from './input/MessageInput';
import type { ChatPeer } from './list/ChatMessageItem';
import { ChatMessageList } from './list/ChatMessageList';
import { markRead } from './markRead';
import { WaitingMessages } from './list/WaitingMessages';
import { toChatRows, type ChatRow } from './session/chatRows';
import { ChatSession, type OutgoingMessage } from './session/ChatSession';
import type { ChatSessionView } from './session/ChatHistory';
import { toChatGoods } from './toChatGoods';

interface State {
  accounts?: ChatAccounts;
  /** Why the chat could not be opened. */
  failure?: RequestError;
  view?: ChatSessionView;
  rows: readonly ChatRow[];
  peer?: ChatPeer;
  /** The messages are rendered and scrolled to the latest. */
  isListReady: boolean;
}

type Props = ScreenProps<'ROUTES_IM_CHAT'>;

const previewText = ({ type, content, goods }: ChatMessage): string =>
  goods?.itemTitle ?? (type === EChatElemType.IMAGE ? '图片' : content);

/** The chat service's code for a text that is too long. */
const TOO_LONG = 80_002;

/** Why nothing can be sent as it is, however often people try. */
const lastingReason = (error: unknown): string | undefined => {
  if (isChatUsedElsewhere()) return '聊天已在其他设备登录，消息未发出';
  return toRequestError(error).code === TOO_LONG ? '消息太长，请分几次发送' : undefined;
};

const DROPSHIP = '支持Tavo代发, 可下单';

const toPeer = ({ peer: account, stall }: ChatAccounts, tags: readonly string[] = []): ChatPeer => ({
  account,
  tags,
  name: stall.shop_name ?? '',
  isStall: Boolean(shopIdOf(account)),
});

/** One chat with one stall, from its first message to the one being typed. */
export class ChatPage extends SafeStateScreen<Props, State> {
  override state: State = { rows: [], isListReady: false };

  private session?: ChatSession;
  private list = createRef<ChatMessageList>();
  private input = createRef<ChatInputBar>();
  private goods = toChatGoods(this.navigationParams.goodsInfo);
  private unsubscribers: (() => void)[] = [];

  override componentDidMount(): void {
    const phone = AppState.addEventListener('change', this.markRead);
    const focus = this.props.navigation?.addListener('focus', this.markRead);
    this.unsubscribers = [() => phone.remove(), ...(focus ? [focus] : [])];
    void this.open();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.session?.stop();
    for (const stop of this.unsubscribers) stop();
  }

  private open = async (): Promise<void> => {
    this.setStateSafely({ failure: undefined });
    try {
      const accounts = await findAccounts(this.navigationParams, () => this.isVisible);
      if (this.unmount) return;
      this.session = new ChatSession({
        ...accounts,
        sid: accounts.stall.sid,
        onChange: this.showMessages,
        onNewMessages: this.showEnd,
        onIncoming: this.onIncoming,
        onFailed: this.tellFailure,
      });
      this.setStateSafely({ accounts, peer: toPeer(accounts) });
      this.showMessages(this.session.view);
      void this.loadTags(accounts);
      await this.session.open();
      this.markRead();
    } catch (error) {
      this.setStateSafely({ failure: toRequestError(error) });
    }
  };

  private loadTags = async (accounts: ChatAccounts): Promise<void> => {
    const { sid } = accounts.stall;
    if (sid && isDropshipReady(await fetchDropship(sid))) this.setStateSafely({ peer: toPeer(accounts, [DROPSHIP]) });
  };

  private showMessages = (view: ChatSessionView): void =>
    this.setStateSafely({ view, rows: toChatRows(view.messages) });

  private get isVisible(): boolean {
    return AppState.currentState === 'active' && this.props.navigation?.isFocused() !== false;
  }

  /** Messages only count as read while the chat is visible. */
  private markRead = (): void => {
    const { accounts } = this.state;
    if (this.isVisible && accounts) void markRead(accounts.conversationID);
  };

  private onIncoming = (news: readonly ChatMessage[]): void => {
    this.markRead();
    if (this.isVisible) news.forEach((message) => announce(previewText(message)));
  };

  private showEnd = (): void => this.list.current?.scrollToEnd();

  private showList = (): void => this.setStateSafely({ isListReady: true });

  private tellFailure = (error?: unknown): void => {
    const advice = this.page.isInSight() ? '消息未发出，点按重新发送' : '有消息未发出，请回到聊天重新发送';
    Toast.fail(lastingReason(error) ?? advice, 2);
  };

  private send = (message: OutgoingMessage): void => this.session?.send(message);
  private retry = (message: ChatMessage): void => this.session?.retry(message);
  private loadMore = async (): Promise<void> => this.session?.loadEarlier();
  private keepAtEnd = (): void => this.list.current?.keepAtEnd();
  private closeBoard = (): void => this.input.current?.closeActionBoard();

  /** While a board or the keyboard is open, a press on the messages only closes it. They can be scrolled all the same. */
  private capturesPress = (): boolean => Boolean(this.input.current?.isOpen);
  private closeInput = (): void => this.input.current?.close();

  private renderMessages() {
    const { view, rows, peer, failure, isListReady } = this.state;
    if (failure) return <Placeholder errorCode={failure.code} buttonOnPress={() => void this.open()} />;
    // Messages sent now are shown even before the history has loaded.
    const isThere = view && (!view.isLoading || view.messages.some(({ state, serviceId }) => state || serviceId));
    return (
      <>
        {peer && isThere && (
          <View style={[styles.messages, !isListReady && styles.unseen]}>
            <ChatMessageList
              ref={this.list}
              rows={rows}
              peer={peer}
              hasFailed={view.hasFailed}
              onReady={this.showList}
              onLoadMore={this.loadMore}
              onRetry={this.retry}
              onScroll={this.closeBoard}
            />
          </View>
        )}
        {!isListReady && <WaitingMessages />}
      </>
    );
  }

  override render() {
    const { accounts } = this.state;
    return (
      <Screen behavior="auto">
        <ChatHeader stall={accounts?.stall ?? this.navigationParams.shopInfo ?? {}} />
        <View
          onStartShouldSetResponderCapture={this.capturesPress}
          onResponderRelease={this.closeInput}
          style={styles.messages}
        >
          {this.renderMessages()}
        </View>
        {accounts ? (
          <ChatInputBar
            ref={this.input}
            peer={accounts.peer}
            goods={this.goods}
            onSend={this.send}
            onMove={this.keepAtEnd}
          />
        ) : (
          <View style={styles.foot} />
        )}
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  messages: { flex: 1 },
  unseen: { opacity: 0 },
  /** Reserves the input bar's space until the chat is open. */
  foot: { height: LINE_HEIGHT + Theme.IPHONE_X_LANDSCOPE, backgroundColor: Theme.color_background },
});
