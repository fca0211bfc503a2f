import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import {
  useContext,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
  type ReactElement,
  type Ref,
} from 'react';
import { View, type Animated, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import type { TimeAway } from '../../components/base/subscribeToChanges';
import { RedrawOnResize } from '../../components/base/RedrawOnResize';
import { useReloadAfterAway } from '../../components/base/useChanges';
import { useStableHandler } from '../../components/form/useStableHandler';
import { ScrollTopButton } from '../../components/indicator/ScrollTopButton';
import { ScrollRefreshEnhance } from '../../components/list/ScrollRefreshEnhance';
import { FooterIndicator } from '../../components/page/FooterIndicator';
import { PageVisible } from '../../components/tabs/PageVisible';
import { useMeasures } from '../../components/theme/Measures';
import * as Theme from '../../components/theme/Theme';
import { AnimatedOffset, AnimatedScroller, type ScrollEvent } from './AnimatedScroller';
import { useScrollRefreshUtils } from './useScrollRefreshUtils';

export interface LongListRef {
  scrollToTop: (isAnimated?: boolean) => void;
  /** At once. */
  scrollTo: (offset: number) => void;
  /** How far it is scrolled. */
  offset: () => number;
}

/** What the user of a list may say about it, whatever its rows are. */
export interface LongListOptions {
  ref?: Ref<LongListRef>;
  /** Only a list in sight moves the head of its page: known by itself below a `TabSet`. */
  isActive?: boolean;
  animatedOffset?: Animated.Value;
  onScroll?: (event: ScrollEvent) => void;

  spaceAboveHeader?: number;
  header?: ReactElement;
  whenEmpty?: ReactElement;
  /** In place of what the foot says by itself. */
  footer?: ReactElement;
  /** Said below the last row. */
  endWords?: string;

  isRefreshing?: boolean;
  onRefresh?: () => unknown;
  /** For people who come back to the top of the list after so long: an hour, if nothing else is said. */
  onReload?: () => unknown;
  reloadAfter?: TimeAway;
  isLoadingMore?: boolean;
  isAllLoaded?: boolean;
  onEndReached?: () => unknown;
  /** For what floats over the end of the list. */
  spaceBelow?: number;
  /** Of the way back to the top, where something else floats in its place. */
  topButtonStyle?: StyleProp<ViewStyle>;
  /** Among videos. */
  isDark?: boolean;
  /** Rows of the whole list: while it moves, it tells which of them is at the top. */
  total?: number;
}

type Rows<Row> = Pick<
  FlashListProps<Row>,
  | 'renderItem'
  | 'keyExtractor'
  | 'getItemType'
  | 'numColumns'
  | 'masonry'
  | 'overrideItemLayout'
  | 'extraData'
  | 'testID'
  | 'stickyHeaderIndices'
>;

export interface LongListProps<Row> extends LongListOptions, Rows<Row> {
  data: readonly Row[];
}

/** On a bad network an answer takes as long as a thumb needs for two screens. */
const END_THRESHOLD = 2;

/** Nobody has scrolled yet. */
const AT_TOP = 40;

const NO_ANCHOR = { disabled: true };

/** Draws thousands of rows, with pull-to-refresh, a foot that says what follows, and a way back to the top. */
export const LongList = <Row,>(props: LongListProps<Row>) => {
  const isInSight = useContext(PageVisible);
  const {
    ref,
    isActive = isInSight,
    animatedOffset,
    onScroll,
    spaceAboveHeader,
    header,
    whenEmpty,
    footer,
    endWords,
    isRefreshing,
    onRefresh,
    onReload,
    reloadAfter = 'an hour',
    isLoadingMore,
    isAllLoaded,
    onEndReached,
    isDark,
    total,
    spaceBelow,
    topButtonStyle,
    data,
    extraData,
    ...rows
  } = props;
  const measures = useMeasures();
  const redrawTriggers = useMemo(() => [extraData, measures], [extraData, measures]);
  const list = useRef<FlashListRef<Row>>(null);
  const [availableHeight, setRoom] = useState(0);
  const topButton = useRef<ScrollTopButton>(null);
  const offset = useRef(0);
  /** Without a height, as on a tab that is hidden in the browser, the end would always be near. */
  const height = useRef<number>(undefined);
  const wantsMore = useRef(false);
  /** Only a list at its top is reloaded, and one on a hidden tab only when the tab is shown. */
  const reload = useStableHandler((): unknown => (offset.current > AT_TOP ? undefined : onReload?.()));
  const isStale = useRef(false);
  useReloadAfterAway(reloadAfter, () => {
    isStale.current = !isInSight;
    return isInSight ? reload() : undefined;
  });
  useEffect(() => {
    if (isInSight && isStale.current) reload();
    if (isInSight) isStale.current = false;
  }, [isInSight, reload]);
  const { scrollRefreshRef, updateScrollRefresh } = useScrollRefreshUtils();

  useImperativeHandle(ref, () => ({
    scrollToTop: (isAnimated = false) => list.current?.scrollToOffset({ offset: 0, animated: isAnimated }),
    scrollTo: (offset) => list.current?.scrollToOffset({ offset, animated: false }),
    offset: () => offset.current,
  }));

  /** A placeholder fills the visible height, and stays hidden until that has been measured. */
  const fillHeight = (view: ReactElement): ReactElement => {
    const minHeight = availableHeight - (spaceAboveHeader ?? 0) - (spaceBelow ?? 0);
    return header ? view : <View style={{ minHeight, opacity: availableHeight > 0 ? 1 : 0 }}>{view}</View>;
  };

  const getPosition = () => ({ current: (list.current?.getFirstVisibleIndex() ?? 0) + 1, total: total ?? 0 });

  const handleEndReached = (): void => {
    wantsMore.current = height.current === 0;
    if (!wantsMore.current) onEndReached?.();
  };

  const handleLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    height.current = layout.height;
    if (wantsMore.current) handleEndReached();
    if (whenEmpty) setRoom(layout.height);
  };

  const handleScroll = (event: ScrollEvent): void => {
    offset.current = event.nativeEvent.contentOffset.y;
    updateScrollRefresh(event);
    topButton.current?.onScroll(event);
    if (isActive) onScroll?.(event);
  };

  return (
    <AnimatedOffset value={isActive ? animatedOffset : undefined}>
      <View onLayout={handleLayout} style={[styles.frame, isDark && styles.dark]}>
        <ScrollRefreshEnhance
          ref={scrollRefreshRef}
          agentRefresh={Boolean(onRefresh)}
          offset={spaceAboveHeader}
          refreshing={isRefreshing}
          onRefresh={onRefresh}
        >
          <FlashList
            {...rows}
            ref={list}
            data={data}
            extraData={redrawTriggers}
            optimizeItemArrangement={false}
            contentContainerStyle={{ paddingTop: spaceAboveHeader, paddingBottom: spaceBelow }}
            ListHeaderComponent={header && <RedrawOnResize>{header}</RedrawOnResize>}
            ListEmptyComponent={whenEmpty && fillHeight(whenEmpty)}
            ListFooterComponent={
              footer ?? (
                <FooterIndicator
                  loading={isLoadingMore}
                  allLoaded={isAllLoaded && data.length > 0}
                  allLoadedInfo={endWords}
                />
              )
            }
            // Fresh rows begin at the top, not around the one that was in sight.
            maintainVisibleContentPosition={NO_ANCHOR}
            renderScrollComponent={AnimatedScroller}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={handleScroll}
            onEndReached={onEndReached && handleEndReached}
            onEndReachedThreshold={END_THRESHOLD}
          />
        </ScrollRefreshEnhance>
        <ScrollTopButton
          ref={topButton}
          listInstance={list}
          onGetPosition={total ? getPosition : undefined}
          style={topButtonStyle}
        />
      </View>
    </AnimatedOffset>
  );
};

const styles = Theme.createStyle({
  frame: { flex: 1, backgroundColor: Theme.color_background_gray },
  dark: { backgroundColor: '#000' },
});
