import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { Backdrop } from '@/components/overlay/Backdrop';
import * as Theme from '@/components/theme/Theme';
import { monotonicNow } from '@/platform/monotonicClock';
import type { CommentLog, LiveComment } from '../CommentLog';
import { COMMENT_GAP, CommentRow } from './CommentRow';

/** Milliseconds after which the list follows the latest comment again. */
const READING_PAUSE = 5000;

interface Props {
  log: CommentLog;
  /** A tap on the comments, where the whole picture takes taps. */
  onPress?: () => void;
}

/** Few comments stand at the bottom. Scrolling to new ones is done here, not by the list. */
const FROM_FOOT = { startRenderingFromBottom: true, autoscrollToBottomThreshold: -1 };

const NONE = -1;

/** The row that the upper edge of the list would cut through. */
const findCutRow = (list: FlashListRef<LiveComment> | null, edge: number): number => {
  const first = list?.getFirstVisibleIndex() ?? NONE;
  const top = first === NONE ? undefined : list?.getLayout(first)?.y;
  return top !== undefined && top + COMMENT_GAP < Math.floor(edge) ? first : NONE;
};

const keyOf = (_comment: LiveComment, index: number): string => String(index);

/** The comments of a room, the latest at the bottom. Scrolling up pauses the scrolling to new ones. */
export const LiveCommentList = ({ log, onPress }: Props) => {
  const comments = useSyncExternalStore(log.subscribe, log.read);
  const list = useRef<FlashListRef<LiveComment>>(null);
  const offset = useRef(0);
  const readUntil = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [cutRow, setCutRow] = useState(NONE);
  const renderComment = useCallback(
    ({ item, index }: { item: LiveComment; index: number }) => (
      <CommentRow comment={item} index={index} isHidden={index === cutRow} />
    ),
    [cutRow],
  );

  const scrollToLatest = useCallback((): void => {
    if (monotonicNow() >= readUntil.current) list.current?.scrollToEnd({ animated: false });
  }, []);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** Only the user scrolls up, which pauses the scrolling to new comments. */
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isGoingBack = contentOffset.y < offset.current - 1;
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - 2;
    offset.current = contentOffset.y;
    setCutRow(findCutRow(list.current, contentOffset.y));
    if (isAtEnd) readUntil.current = 0;
    else if (isGoingBack || monotonicNow() < readUntil.current) {
      readUntil.current = monotonicNow() + READING_PAUSE;
      clearTimeout(timer.current);
      timer.current = setTimeout(scrollToLatest, READING_PAUSE);
    }
  };

  const rows = comments.length > 0 && (
    <FlashList
      ref={list}
      data={comments}
      renderItem={renderComment}
      keyExtractor={keyOf}
      initialScrollIndex={comments.length - 1}
      maintainVisibleContentPosition={FROM_FOOT}
      // The arrow keys scroll it.
      tabIndex={0}
      showsVerticalScrollIndicator={false}
      bounces={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onContentSizeChange={scrollToLatest}
    />
  );
  return (
    <View role="log" aria-live="off" aria-label="评论" pointerEvents="box-none" style={styles.area}>
      {onPress ? (
        <Backdrop onPress={onPress} style={Theme.absoluteFillObject}>
          {rows}
        </Backdrop>
      ) : (
        rows
      )}
    </View>
  );
};

const SIDE = 0.7 * Theme.SCREEN_WIDTH;

const styles = Theme.createStyle({
  area: { width: SIDE, height: SIDE, marginLeft: 16, justifyContent: 'flex-end' },
});
