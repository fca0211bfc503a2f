import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Component, createRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { safeRows } from '@/components/list/useSafeRows';
import { ScrollRefreshEnhance } from '@/components/list/ScrollRefreshEnhance';
import * as Theme from '@/components/theme/Theme';
import type { ChatMessage } from '@/utils/im/ChatMessage';
import type { ChatRow } from '../session/chatRows';
import { LoadMoreFailed } from '@/parts/list/LoadMoreFailed';
import { ChatMessageItem, TimeDivider, type ChatPeer } from './ChatMessageItem';

interface Props {
  /** The oldest first. */
  rows: readonly ChatRow[];
  peer: ChatPeer;
  /** Part of the history couldn't be loaded. */
  hasFailed: boolean;
  /** The first messages are rendered and scrolled to the latest. */
  onReady: () => void;
  /** The refresh indicator is shown until this resolves. */
  onLoadMore: () => Promise<void>;
  onRetry: (message: ChatMessage) => void;
  onScroll: () => void;
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Messages are cheap to render, so more than a screen of them is kept ready above and below. */
const AHEAD = 1.5 * Theme.SCREEN_HEIGHT;

/** Within this distance of its end, the list scrolls to new messages. */
const NEAR_END = 80;

/** The messages of a chat: it begins at the latest, and earlier ones come when it is pulled down at its top. */
export class ChatMessageList extends Component<Props, { refreshing: boolean }> {
  override state = { refreshing: false };

  private list = createRef<FlashListRef<ChatRow>>();
  private refresher = createRef<ScrollRefreshEnhance>();
  private isAtEnd = true;
  private height = 0;

  override componentDidMount(): void {
    // An empty list never reports that it has loaded.
    if (this.props.rows.length === 0) this.props.onReady();
  }

  /** Without animation, while the keyboard or a board changes the list's height. */
  keepAtEnd = (): void => {
    if (this.isAtEnd)
      (this.list.current?.getNativeScrollRef() as ScrollView | undefined)?.scrollToEnd({ animated: false });
  };

  scrollToEnd = (): void => {
    this.isAtEnd = true;
    this.keepAtEnd();
  };

  private loadMore = async (): Promise<void> => {
    if (this.state.refreshing) return;
    this.setState({ refreshing: true });
    await this.props.onLoadMore();
    this.setState({ refreshing: false });
  };

  private onScroll = (event: ScrollEvent): void => {
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    // After a change of height the list is still scrolling back to its end.
    if (layoutMeasurement.height === this.height)
      this.isAtEnd = contentOffset.y + layoutMeasurement.height > contentSize.height - NEAR_END;
    this.height = layoutMeasurement.height;
    this.refresher.current?.checkOffsetY(event);
  };

  private renderRow = safeRows(({ item }: { item: ChatRow }) => {
    if (item.kind === 'time') return <TimeDivider timestamp={item.timestamp} />;
    return <ChatMessageItem message={item.message} peer={this.props.peer} onRetry={this.props.onRetry} />;
  }, true);

  override render() {
    const { rows, peer, hasFailed, onReady, onScroll } = this.props;
    return (
      <ScrollRefreshEnhance
        ref={this.refresher}
        refreshing={this.state.refreshing}
        onRefresh={() => void this.loadMore()}
      >
        <FlashList
          ref={this.list}
          data={rows}
          extraData={peer}
          renderItem={this.renderRow}
          ListHeaderComponent={hasFailed ? <LoadMoreFailed onRetry={() => void this.loadMore()} /> : null}
          keyExtractor={({ key }) => key}
          getItemType={(row) => (row.kind === 'time' ? row.kind : row.message.type)}
          initialScrollIndex={rows.length - 1}
          drawDistance={AHEAD}
          contentContainerStyle={styles.content}
          showsVerticalScrollIndicator={false}
          bounces={false}
          scrollEventThrottle={16}
          onScroll={this.onScroll}
          onScrollBeginDrag={onScroll}
          onContentSizeChange={this.keepAtEnd}
          onLoad={onReady}
        />
      </ScrollRefreshEnhance>
    );
  }
}

const styles = Theme.createStyle({
  content: { paddingTop: 8 },
});
