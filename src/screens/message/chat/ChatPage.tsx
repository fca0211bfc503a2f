import { createRef } from 'react';
import { AppState, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../../components/base/SafeStateScreen';
import { Toast } from '../../../components/overlay/Toast';
import { Placeholder } from '../../../components/page/Placeholder';
import { Screen } from '../../../components/page/Screen';
import * as Theme from '../../../components/theme/Theme';
import { announce } from '../../../platform/announce';
import type { ChatStall } from '../../../framework/api/records/chat';
import type { RequestError } from '../../../framework/api/RequestError';
import { toRequestError } from '../../../framework/api/toRequestError';
import { shopIdOf } from '../../../utils/im/chatAccounts';
import { fetchDropship, isDropshipReady } from '../../../utils/item/dropship';
import { EChatElemType, type ChatMessage } from '../../../utils/im/ChatMessage';
import { ChatHeader } from './ChatHeader';
import { findAccounts, type ChatAccounts } from './findAccounts';
import { ChatInputBar } from './input/ChatInputBar';
import { LINE_HEIGHT } from './input/WritingLine';
import type { ChatPeer } from './list/ChatMessageItem';
import { ChatMessageList } from './list/ChatMessageList';
import { markRead } from './markRead';
import { WaitingMessages } from './list/WaitingMessages';
import { shownRows, type ChatRow } from './talk/shownRows';
import { Talk, type Said } from './talk/Talk';
import type { TalkView } from './talk/TalkHistory';
import { toChatGoods } from './toChatGoods';

interface State {
  accounts?: ChatAccounts;
  /** Why the chat could not be opened. */
  failure?: RequestError;
  view?: TalkView;
  /** The messages have been drawn where they belong. */
  isListReady: boolean;
  tags: readonly string[];
}

type Props = ScreenProps<'ROUTES_IM_CHAT'>;

const wordsOf = ({ type, content, goods }: ChatMessage): string =>
  goods?.itemTitle ?? (type === EChatElemType.IMAGE ? '图片' : content);

const DROPSHIP = '支持Tavo代发, 可下单';

/** One chat with one stall, from its first message to the one being typed. */
export class ChatPage extends SafeStateScreen<Props, State> {
  override state: State = { isListReady: false, tags: [] };

  private talk?: Talk;
  private list = createRef<ChatMessageList>();
  private input = createRef<ChatInputBar>();
  private goods = toChatGoods(this.navigationParams.goodsInfo);
  private stopListening: (() => void)[] = [];
  private peer?: ChatPeer;
  private rows: { of?: TalkView['messages']; list: ChatRow[] } = { list: [] };

  override componentDidMount(): void {
    const phone = AppState.addEventListener('change', this.read);
    const focus = this.props.navigation?.addListener('focus', this.read);
    this.stopListening = [() => phone.remove(), ...(focus ? [focus] : [])];
    void this.open();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.talk?.stop();
    for (const stop of this.stopListening) stop();
  }

  private open = async (): Promise<void> => {
    this.setStateSafely({ failure: undefined });
    try {
      const accounts = await findAccounts(this.navigationParams, () => this.isInSight);
      if (this.unmount) return;
      this.talk = new Talk({
        ...accounts,
        sid: accounts.stall.sid,
        onChange: (view) => this.setStateSafely({ view }),
        onNews: this.showEnd,
        onHeard: this.hear,
        onGivenBack: this.giveBack,
      });
      this.setStateSafely({ accounts, view: this.talk.view });
      void this.loadTags(accounts.stall);
      await this.talk.open();
      this.read();
    } catch (error) {
      this.setStateSafely({ failure: toRequestError(error) });
    }
  };

  private loadTags = async ({ sid }: ChatStall): Promise<void> => {
    if (sid && isDropshipReady(await fetchDropship(sid))) this.setStateSafely({ tags: [DROPSHIP] });
  };

  private get isInSight(): boolean {
    return AppState.currentState === 'active' && this.props.navigation?.isFocused() !== false;
  }

  /** What can't be seen isn't read. */
  private read = (): void => {
    const { accounts } = this.state;
    if (this.isInSight && accounts) void markRead(accounts.conversationID);
  };

  private hear = (news: readonly ChatMessage[]): void => {
    this.read();
    if (this.isInSight) news.forEach((message) => announce(wordsOf(message)));
  };

  private showEnd = (): void => this.list.current?.scrollToEnd();

  private showList = (): void => this.setStateSafely({ isListReady: true });

  private giveBack = (texts: readonly string[]): void => {
    this.input.current?.giveBack(texts);
    Toast.fail(texts.length > 0 ? '消息未发出，已放回输入框' : '未发出，点按重新发送', 2);
  };

  private send = (said: Said): void => this.talk?.send(said);
  private retry = (message: ChatMessage): void => this.talk?.retry(message);
  private loadMore = async (): Promise<void> => this.talk?.loadEarlier();
  private forgetGivenBack = (): void => this.talk?.forgetGivenBack();
  private followEnd = (): void => this.list.current?.followEnd();
  private closeBoard = (): void => this.input.current?.closeActionBoard();

  /** While a board or the keyboard is open, a press on the messages only closes it. They can be scrolled all the same. */
  private takesPress = (): boolean => Boolean(this.input.current?.isOpen);
  private closeInput = (): void => this.input.current?.close();

  private shownRows(): ChatRow[] {
    const { messages = [] } = this.state.view ?? {};
    if (this.rows.of !== messages) this.rows = { of: messages, list: shownRows(messages) };
    return this.rows.list;
  }

  /** The same object as long as nothing has changed: every message is drawn with it. */
  private peerOf({ peer: account, stall }: ChatAccounts): ChatPeer {
    const { tags } = this.state;
    if (this.peer?.tags !== tags || this.peer.account !== account)
      this.peer = { account, tags, name: stall.shop_name ?? '', isStall: Boolean(shopIdOf(account)) };
    return this.peer;
  }

  private renderMessages() {
    const { accounts, view, failure, isListReady } = this.state;
    if (failure) return <Placeholder errorCode={failure.code} buttonOnPress={() => void this.open()} />;
    // What is said now is seen, also before the history.
    const isThere = view && (!view.isLoading || view.messages.some(({ state, serviceId }) => state || serviceId));
    return (
      <>
        {accounts && isThere && (
          <View style={[styles.messages, !isListReady && styles.unseen]}>
            <ChatMessageList
              ref={this.list}
              rows={this.shownRows()}
              peer={this.peerOf(accounts)}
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
          onStartShouldSetResponderCapture={this.takesPress}
          onResponderRelease={this.closeInput}
          style={styles.messages}
        >
          {this.renderMessages()}
        </View>
        {accounts ? (
          <ChatInputBar
            ref={this.input}
            goods={this.goods}
            onSend={this.send}
            onEmptied={this.forgetGivenBack}
            onMove={this.followEnd}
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
  /** Keeps the place of the field until it can be written in. */
  foot: { height: LINE_HEIGHT + Theme.IPHONE_X_LANDSCOPE, backgroundColor: Theme.color_background },
});
