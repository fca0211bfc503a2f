import { createRef } from 'react';
import {
  ScrollView,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { ScrollRefreshEnhance } from '@/components/list/ScrollRefreshEnhance';
import { Placeholder } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';
import type { VideoGoods } from '@/framework/api/records/video';
import { Store } from '@/framework/store/Store';
import { hidden } from '@/platform/hidden';
import { monotonicNow } from '@/platform/monotonicClock';
import type { VideoProgress } from '@/platform/video';
import { headerHeight } from '../headerHeight';
import type { VideoList, VideoListView } from '../list/VideoPages';
import type { VideoSource } from '../list/videoLists';
import { dragHandlers } from './dragHandlers';
import { VideoSeekBar } from './VideoSeekBar';
import { VideoGoodsPage } from './page/VideoGoodsPage';
import { OfflineNotice } from './OfflineNotice';
import { FOOTER_HEIGHT, PagerFooter } from './PagerFooter';
import { pageKeys } from './pageKeys';
import { flickDirection, pageAfterDrag, pagesAround, type Drag } from './paging';
import { isBuffered, playKeys, readPlayRules } from './playRules';

interface Props {
  videos: VideoList;
  view: VideoListView;
  source?: VideoSource;
  /** The playable videos of the list. */
  rows: readonly VideoGoods[];
  /** The pager is visible and may play. */
  isFocus: boolean;
  initScrollIndex?: number;
  /** The last video was pulled up although the list had ended. */
  onPullMore?: () => unknown;
  onRefresh?: () => unknown;
  /** Shown when there are no videos at all. */
  emptyMessage?: string;
  onAnimate?: (isAnimating: boolean) => void;
  /** The current video is buffered: other things may load. */
  onLoaded?: () => void;
}

interface State {
  /** The height of a page. */
  height: number;
  scrollIndex: number;
  hasMoved: boolean;
  isTurning: boolean;
  /** The current video is buffered, so its neighbours may load. */
  isLoaded: boolean;
}

const TURN_DURATION = 250;
const PULL_FOR_MORE = 50;
/** The next page of the list loads this many videos before its end. */
const PAGES_LEFT = 3;
/** Milliseconds without a scroll event after which a mouse wheel has stopped. */
const WHEEL_IDLE = 150;

/** Plays the videos of a list one above the other. A swipe turns one page. Three players serve them all. */
@Store.connect(...playKeys)
export class ScrollPage extends SafeStateComp<Props, State> {
  override state: State = {
    // An estimate until the layout is measured, so that the first video can start at once.
    height: Theme.SCREEN_HEIGHT - Theme.BOTTOM_OFFSET,
    scrollIndex: this.props.initScrollIndex ?? 0,
    hasMoved: Boolean(this.props.initScrollIndex),
    isTurning: false,
    isLoaded: false,
  };

  private scroller = createRef<ScrollView>();
  private refresher = createRef<ScrollRefreshEnhance>();
  private seekBar = createRef<VideoSeekBar>();
  private pages = new Map<number, VideoGoodsPage>();
  private offset = 0;
  /** The number of videos when it was last checked whether there are enough. */
  private checkedLength = this.props.view.rows.length;
  private drag?: { flick: Drag['flick']; begun: number };
  private turnTimer?: ReturnType<typeof setTimeout>;
  private stillTimer?: ReturnType<typeof setTimeout>;
  private offlineNotice = new OfflineNotice(() => this.props.isFocus);

  override componentDidMount(): void {
    this.scrollTo(this.state.scrollIndex, false);
    this.checkLoadMore();
    this.offlineNotice.check();
  }

  override componentDidUpdate({ rows, view: last }: Props): void {
    const { rows: now, view } = this.props;
    if (rows !== now && this.state.scrollIndex >= now.length && now.length > 0) this.playFromStart();
    // The new page may be too short, or without a playable video.
    const hasRefreshed = last.isRefreshing && !view.isRefreshing;
    const hasOthers = !view.isLoadingMore && view.rows.length !== this.checkedLength;
    if (hasRefreshed || hasOthers) {
      this.checkedLength = view.rows.length;
      this.checkLoadMore();
    }
    this.offlineNotice.check();
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.offlineNotice.stop();
    [this.turnTimer, this.stillTimer].forEach(clearTimeout);
  }

  /** The visible page. */
  get current(): VideoGoodsPage | undefined {
    return this.pages.get(this.state.scrollIndex % 3);
  }

  /** Goes back to the first video and plays it. */
  playFromStart = (): void => {
    this.setStateSafely({ scrollIndex: 0 }, () => {
      this.scrollTo(0, false);
      this.current?.playVideo();
    });
  };

  private measure = ({ nativeEvent }: LayoutChangeEvent): void =>
    this.setStateSafely({ height: nativeEvent.layout.height }, () => this.scrollTo(this.state.scrollIndex, false));

  private scrollTo(page: number, animated = true): void {
    this.scroller.current?.scrollTo({ y: page * this.state.height, animated });
  }

  private checkLoadMore(): void {
    const { videos, view, rows } = this.props;
    if (!view.isAllLoaded && this.state.scrollIndex > rows.length - PAGES_LEFT) void videos.loadMore();
  }

  private turn = (page: number): void => {
    const { scrollIndex } = this.state;
    clearTimeout(this.stillTimer);
    if (page !== scrollIndex) {
      this.current?.rewind();
      this.seekBar.current?.reset();
      this.setStateSafely({ isLoaded: false });
    }
    this.props.onAnimate?.(true);
    this.setStateSafely({ scrollIndex: page, hasMoved: true, isTurning: true }, () => {
      this.scrollTo(page);
      if (page !== scrollIndex) this.checkLoadMore();
    });
    clearTimeout(this.turnTimer);
    this.turnTimer = setTimeout(() => {
      this.setStateSafely({ isTurning: false });
      this.props.onAnimate?.(false);
    }, TURN_DURATION);
  };

  private turnBy = (step: 1 | -1): void => {
    const page = this.state.scrollIndex + step;
    if (page >= 0 && page < this.props.rows.length) this.turn(page);
  };

  private beginDrag = (): void => {
    clearTimeout(this.stillTimer);
    if (!this.state.isTurning) this.drag = { flick: 0, begun: monotonicNow() };
  };

  private onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const { y } = event.nativeEvent.contentOffset;
    this.refresher.current?.checkOffsetY(event);
    if (this.drag) this.drag.flick = flickDirection(y - this.offset, this.drag.flick);
    clearTimeout(this.stillTimer);
    if (!this.drag) this.stillTimer = setTimeout(this.snapToPage, WHEEL_IDLE);
    this.offset = y;
  };

  /** How far the pager is scrolled from the current page. */
  private get distance(): number {
    return this.offset - this.state.scrollIndex * this.state.height;
  }

  /** A mouse wheel can stop between two pages. */
  private snapToPage = (): void => {
    if (Math.abs(this.distance) > 1) this.turn(Math.round(this.offset / this.state.height));
  };

  private endDrag = (): void => {
    const { drag, distance } = this;
    const { scrollIndex, height } = this.state;
    const { rows, onPullMore, videos } = this.props;
    this.drag = undefined;
    if (!drag || Math.abs(distance) < 1) return;
    if (scrollIndex === rows.length - 1 && distance > PULL_FOR_MORE) {
      if (onPullMore) onPullMore();
      else void videos.loadMore();
    }
    this.turn(
      pageAfterDrag(scrollIndex, rows.length, height, {
        distance,
        flick: drag.flick,
        time: monotonicNow() - drag.begun,
      }),
    );
  };

  private onVideoEnd = (): boolean => {
    const hasNext = this.state.scrollIndex < this.props.rows.length - 1;
    if (!hasNext || this.drag) return false;
    this.turnBy(1);
    return true;
  };

  private pageRef = (slot: number) => (page: VideoGoodsPage | null) => {
    if (page) this.pages.set(slot, page);
    else this.pages.delete(slot);
  };

  private pageRefs = [0, 1, 2].map(this.pageRef);

  private renderPage(index: number) {
    const { videos, source, rows, isFocus } = this.props;
    const { scrollIndex, height, hasMoved, isLoaded } = this.state;
    const data = rows[index];
    if (!data) return null;
    const isCurrent = index === scrollIndex;
    return (
      <View
        // The key identifies the player: each page turn gives one player another video and leaves the other two alone.
        key={index % 3}
        {...hidden(!isCurrent)}
        style={[styles.page, { top: index * height, height }]}
      >
        <VideoGoodsPage
          ref={this.pageRefs[index % 3]}
          {...readPlayRules(hasMoved)}
          {...{ videos, source, data }}
          isOn={isCurrent && isFocus}
          canLoad={isCurrent || isLoaded}
          onProgress={this.onVideoProgress}
          onVideoEnd={this.onVideoEnd}
          onTurn={this.turnBy}
        />
      </View>
    );
  }

  private onVideoProgress = (progress: VideoProgress): void => {
    this.seekBar.current?.onProgress(progress);
    if (this.state.isLoaded || !isBuffered(progress)) return;
    this.setStateSafely({ isLoaded: true });
    this.props.onLoaded?.();
  };

  override render() {
    const { rows, view, onRefresh, emptyMessage } = this.props;
    const { height, scrollIndex, isTurning } = this.state;
    if (rows.length === 0) {
      return (
        <Placeholder
          type="item"
          title="暂无视频宝贝"
          message={emptyMessage}
          isOnDark
          buttonOnPress={onRefresh && (() => void onRefresh())}
        />
      );
    }
    const isAtEnd = scrollIndex === rows.length - 1;
    return (
      <View {...pageKeys(this.turnBy)} onLayout={this.measure} style={styles.pager}>
        <ScrollRefreshEnhance
          ref={this.refresher}
          agentRefresh={Boolean(onRefresh)}
          offset={headerHeight}
          refreshing={view.isRefreshing}
          onRefresh={() => void onRefresh?.()}
        >
          <ScrollView
            ref={this.scroller}
            {...dragHandlers(this.beginDrag, this.endDrag)}
            scrollEnabled={!isTurning}
            // The pages are turned here: the phone's own momentum would run past them.
            decelerationRate={0}
            bounces={false}
            overScrollMode="never"
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={this.onScroll}
            style={styles.scroller}
            contentContainerStyle={{ height: rows.length * height + (isAtEnd ? FOOTER_HEIGHT : 0) }}
          >
            {pagesAround(scrollIndex, rows.length).map((index) => this.renderPage(index))}
            {isAtEnd && <PagerFooter view={view} top={rows.length * height} />}
          </ScrollView>
        </ScrollRefreshEnhance>
        <VideoSeekBar ref={this.seekBar} onSeek={(seconds) => this.current?.seekTo(seconds)} />
      </View>
    );
  }
}

const styles = Theme.createStyle({
  pager: { flex: 1, overflow: 'hidden', ...({ outlineStyle: 'none' } as object) },
  // Otherwise the browser handles horizontal swipes itself after the first page turn.
  scroller: { flex: 1, ...({ touchAction: 'pan-y' } as object) },
  page: { position: 'absolute', left: 0, right: 0 },
});
