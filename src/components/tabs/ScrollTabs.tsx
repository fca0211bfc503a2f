import { Children, createRef, startTransition, useContext, type ReactNode } from 'react';
import {
  Animated,
  Platform,
  View,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { hidden } from '@/platform/hidden';
import { SafeStateComp } from '../base/SafeStateComp';
import * as Theme from '../theme/Theme';
import { PageVisible } from './PageVisible';

export interface ScrollTabsProps {
  /** The pages, in tab order. */
  children?: ReactNode;
  tabIndex?: number;
  swipeable?: boolean;
  /** Animates changes made by the screen. */
  animatable?: boolean;
  onTabBeforeChange?: (index: number) => void;
  /** If it returns a promise, the change waits for it. */
  onTabChanged?: (index: number) => unknown;
  /** Each is called once with its value, when the pages are mounted. */
  getPageX?: (pageX: Animated.Value) => void;
  getRef?: (tabs: ScrollTabs) => void;
  getScrollX?: (scrollX: Animated.Value) => void;
  getTouchY?: (touchY: Animated.Value) => void;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

interface State {
  tabIndex: number;
  /** Already the new page while a change is running, when `tabIndex` is still the old one. */
  visibleIndex: number;
  pageWidth: number;
  /** The indexes of the pages that have been visible. The others aren't mounted yet. */
  mountedPages: readonly number[];
  isEnabled: boolean;
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

const isBrowser = Platform.OS === 'web';

/**
 * Milliseconds. The browser reports no end of a swipe: without a scroll event for this long, the pages have stopped.
 */
const SETTLED = 120;

/** Pages may stand on a page of other tabs. */
const Page = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => {
  const isVisible = useContext(PageVisible);
  return <PageVisible value={isVisible && isShown}>{children}</PageVisible>;
};

/** Pages side by side, changed by swiping or by the screen. */
export class ScrollTabs extends SafeStateComp<ScrollTabsProps, State> {
  override state: State = {
    tabIndex: this.props.tabIndex ?? 0,
    visibleIndex: this.props.tabIndex ?? 0,
    pageWidth: Theme.SCREEN_WIDTH,
    mountedPages: [this.props.tabIndex ?? 0],
    isEnabled: true,
  };

  private scroller = createRef<ScrollView>();
  private scrollX = new Animated.Value(0);
  private pageX = new Animated.Value(this.state.tabIndex);
  private touchY = new Animated.Value(0);
  private pageInSight = this.state.tabIndex;
  private isChanging = false;
  /** The target of an animated change; pages that it passes aren't mounted. */
  private target?: number;
  /** The page on which a swipe ended while another change was running. */
  private pendingPage?: number;
  private settleTimer?: ReturnType<typeof setTimeout>;
  /**
   * The same elements as long as the screen passes the same ones, so that this component's state doesn't make the pages
   * render again.
   */
  private pages: { from?: ReactNode; elements: ReturnType<typeof Children.toArray> } = { elements: [] };

  private get pageWidth(): number {
    return this.state.pageWidth || 1;
  }

  override componentDidMount(): void {
    const { getPageX, getRef, getScrollX, getTouchY } = this.props;
    this.jumpToPage();
    getRef?.(this);
    getScrollX?.(this.scrollX);
    getPageX?.(this.pageX);
    getTouchY?.(this.touchY);
  }

  override componentDidUpdate({ tabIndex }: ScrollTabsProps): void {
    const next = this.props.tabIndex;
    if (next !== undefined && next !== tabIndex) void this.changeTab(next);
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    clearTimeout(this.settleTimer);
    this.scrollX.removeAllListeners();
    this.pageX.removeAllListeners();
  }

  private scrollToPage(index: number, animated: boolean): void {
    this.scroller.current?.scrollTo({ x: index * this.pageWidth, y: 0, animated });
  }

  /** Changes the page. While a change is running, further ones are ignored. */
  changeTab = async (index: number, scroll = true): Promise<void> => {
    const { animatable = true, children, onTabBeforeChange, onTabChanged, tabIndex } = this.props;
    const count = Array.isArray(children) ? Children.toArray(children).length : 0;
    const isPage = index >= 0 && index < count && index !== this.state.tabIndex;
    if (this.isChanging || !isPage || !this.scroller.current) return;
    this.isChanging = true;
    try {
      await this.mountPages([index]);
      onTabBeforeChange?.(index);
      if (scroll) {
        this.target = index;
        this.scrollToPage(index, animatable);
      }
      await onTabChanged?.(index);
      await this.setStateSafelySync({ tabIndex: index });
    } catch (error) {
      console.log('换页失败', error);
    }
    this.isChanging = false;
    const { pendingPage } = this;
    this.pendingPage = undefined;
    if (this.unmount) return;
    // The screen may have selected another page during this change, or the user may have swiped on.
    const named = this.props.tabIndex;
    if (named !== undefined && named !== tabIndex && named !== index) void this.changeTab(named);
    else if (pendingPage !== undefined && pendingPage !== index) void this.changeTab(pendingPage, false);
  };

  /** Enables or disables swiping temporarily; it stays disabled if `swipeable` is false. */
  setEnabled = (isEnabled = true): void => this.setStateSafely({ isEnabled });

  private mountPages(pages: readonly number[]): Promise<void> {
    const unmounted = ({ mountedPages }: Pick<State, 'mountedPages'>) =>
      pages.filter((page) => !mountedPages.includes(page));
    if (this.unmount || unmounted(this.state).length === 0) return Promise.resolve();
    return new Promise((resolve) =>
      this.setState((state) => ({ mountedPages: [...state.mountedPages, ...unmounted(state)] }), resolve),
    );
  }

  private jumpToPage = (): void => this.scrollToPage(this.props.tabIndex ?? 0, false);

  private onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    if (layout.width === 0) return;
    if (layout.width === this.state.pageWidth) this.jumpToPage();
    else this.setStateSafely({ pageWidth: layout.width }, this.jumpToPage);
    this.pageX.setValue(this.pageInSight);
  };

  private onScrollEvent = ({ nativeEvent }: ScrollEvent): void => {
    const offset = nativeEvent.contentOffset.x;
    const position = offset / this.pageWidth;
    const page = Math.round(position);
    if (page !== this.pageInSight) {
      this.pageX.setValue((this.pageInSight = page));
      this.setStateSafely({ visibleIndex: page });
    }
    if (this.target !== undefined && Math.abs(position - this.target) < 0.01) this.target = undefined;
    // A page is mounted as soon as its edge is visible, in small steps that don't block the swipe.
    const visibleIndex = [Math.floor(position + 0.01), Math.ceil(position - 0.01)];
    if (this.target === undefined) startTransition(() => void this.mountPages(visibleIndex));
    if (!isBrowser) return;
    clearTimeout(this.settleTimer);
    this.settleTimer = setTimeout(() => this.onScrollEnd(offset), SETTLED);
  };

  /** A swipe has ended. */
  private onScrollEnd = (offset: number): void => {
    const { swipeable = true } = this.props;
    const isOnWay = this.target !== undefined;
    this.target = undefined;
    if (!swipeable) return;
    const page = Math.floor(Math.ceil(offset) / this.pageWidth);
    if (this.isChanging) this.pendingPage = isOnWay ? undefined : page;
    else if (page !== this.state.tabIndex) void this.changeTab(page, false);
  };

  private onTouchMove = ({ nativeEvent }: GestureResponderEvent): void => {
    const touch = nativeEvent.touches[0];
    if (touch) this.touchY.setValue(touch.pageY);
  };

  private onScroll = Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { x: this.scrollX } } }], {
    useNativeDriver: !isBrowser,
    listener: this.onScrollEvent,
  });

  override render() {
    const { children, contentContainerStyle, getTouchY, style, swipeable = true } = this.props;
    const { visibleIndex, isEnabled, pageWidth, mountedPages, tabIndex } = this.state;
    const shownIndex = this.props.tabIndex ?? tabIndex;
    if (this.pages.from !== children) this.pages = { from: children, elements: Children.toArray(children) };
    return (
      <Animated.ScrollView
        ref={this.scroller}
        horizontal
        pagingEnabled
        nestedScrollEnabled
        scrollEnabled={swipeable && isEnabled}
        snapToAlignment="start"
        scrollEventThrottle={16}
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        removeClippedSubviews={Platform.OS === 'android'}
        onLayout={this.onLayout}
        onScroll={this.onScroll}
        onMomentumScrollEnd={({ nativeEvent }: ScrollEvent) => this.onScrollEnd(nativeEvent.contentOffset.x)}
        onTouchMove={getTouchY && this.onTouchMove}
        style={[styles.scroller, style]}
        contentContainerStyle={[styles.pages, contentContainerStyle]}
      >
        {this.pages.elements.map((page, index) => (
          <View
            key={index}
            {...hidden(index !== tabIndex && index !== visibleIndex)}
            style={[styles.page, { width: pageWidth }]}
          >
            {mountedPages.includes(index) && <Page isShown={index === shownIndex}>{page}</Page>}
          </View>
        ))}
      </Animated.ScrollView>
    );
  }
}

const styles = Theme.createStyle({
  scroller: { flex: 1 },
  pages: { flexGrow: 1 },
  page: { height: '100%' },
});
