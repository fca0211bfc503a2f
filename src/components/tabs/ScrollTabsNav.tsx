import { createRef, type ReactNode } from 'react';
import {
  Animated,
  Image,
  Platform,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type LayoutChangeEvent,
  type ScrollViewProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
  type ScrollView,
} from 'react-native';
import { SafeStateComp } from '../base/SafeStateComp';
import { arrowKeys } from '../form/arrowKeys';
import { HorizontalScroll } from '../list/HorizontalScroll';
import * as Theme from '../theme/Theme';
import { ScrollTabsNavItem, type ScrollTabItem } from './ScrollTabsNavItem';
import { barOffsets, centredScroll, type TabLayout } from './tabLayouts';

type ScrollCallbacks = Pick<
  ScrollViewProps,
  'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd'
>;

export interface ScrollTabsNavProps extends ScrollCallbacks {
  tabList: readonly ScrollTabItem[];
  /** Identifies the current set of tabs; a new value resets the bar. */
  stateKey?: string | number;
  /** The paged view's position in pages. */
  pageX?: Animated.Value;
  defaultItemsActive?: readonly boolean[];
  /** The bar doesn't change the page itself. */
  onPress?: (index: number) => void;
  onNavigating?: (value: number) => void;
  onActivate?: (index: number) => void;
  getRef?: (bar: ScrollTabsNav) => void;
  showUnderline?: boolean;
  activeImageBg?: ImageSourcePropType;
  isDotCountShape?: boolean;
  activeBarStyle?: StyleProp<ViewStyle>;
  activeBarWrapperStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
  itemActiveTextStyle?: StyleProp<TextStyle>;
}

interface State {
  stateKey?: string | number;
  isItemsActive: readonly boolean[];
  /** The position of each tab in the row; empty until all have been measured. */
  layouts: readonly TabLayout[];
}

const BAR_WIDTH = 20;

const initialState = ({ stateKey, defaultItemsActive }: ScrollTabsNavProps): State => ({
  stateKey,
  isItemsActive: defaultItemsActive ?? [true],
  layouts: [],
});

const currentValue = (value: Animated.Value): number => Number(JSON.stringify(value)) || 0;

/** A row of tabs over a paged view, whose underline follows the page. */
export class ScrollTabsNav extends SafeStateComp<ScrollTabsNavProps, State> {
  static getDerivedStateFromProps(props: ScrollTabsNavProps, state: State): State | null {
    return props.stateKey === state.stateKey ? null : initialState(props);
  }

  override state: State = initialState(this.props);

  private row = createRef<ScrollView>();
  /** The layouts measured so far, by tab index. */
  private measured: TabLayout[] = [];
  /** The underline's position in pages: animated even where `pageX` jumps. */
  private marker = new Animated.Value(0);
  private lastPage = 0;
  /** The row's own width, since there may be other views beside it. */
  private width = Theme.SCREEN_WIDTH;
  /** The tab that was last scrolled to the middle. */
  private centred?: number;
  private pageListener?: { pageX: Animated.Value; listener: string };

  override componentDidMount(): void {
    this.listenToPage();
    this.props.getRef?.(this);
  }

  override shouldComponentUpdate(props: ScrollTabsNavProps, state: State): boolean {
    const { pageX, stateKey, tabList } = this.props;
    const isSameBar = props.stateKey === stateKey && props.pageX === pageX && props.tabList === tabList;
    return !isSameBar || state !== this.state;
  }

  override componentDidUpdate({ stateKey, tabList }: ScrollTabsNavProps, { layouts }: State): void {
    this.listenToPage();
    if (layouts.length === 0 && this.state.layouts.length > 0) this.centre(false);
    if (stateKey !== this.props.stateKey) {
      this.measured = [];
      this.row.current?.scrollTo({ x: 0, animated: false });
    } else if (tabList.length !== this.props.tabList.length) this.publishLayouts();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.pageListener?.pageX.removeListener(this.pageListener.listener);
  }

  /** Scrolls a tab to the middle, as far as the row allows, as soon as the tabs have been measured. */
  scrollToIndex = (index: number): void => {
    this.centred = index;
    this.centre(true);
  };

  private centre(animated: boolean): void {
    if (this.centred === undefined || this.state.layouts.length === 0) return;
    const x = centredScroll(this.state.layouts, this.centred, this.width);
    this.row.current?.scrollTo({ x, animated });
  }

  private onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    if (layout.width === 0 || layout.width === this.width) return;
    this.width = layout.width;
    this.centre(false);
  };

  private listenToPage(): void {
    const { pageX } = this.props;
    if (pageX === this.pageListener?.pageX) return;
    this.pageListener?.pageX.removeListener(this.pageListener.listener);
    this.pageListener = pageX && { pageX, listener: pageX.addListener(({ value }) => this.moveTo(value)) };
    if (pageX) this.marker.setValue((this.lastPage = currentValue(pageX)));
  }

  private moveTo = (page: number): void => {
    const isStep = Number.isInteger(page) && Number.isInteger(this.lastPage);
    this.lastPage = page;
    if (isStep) this.slideTo(page);
    else this.marker.setValue(page);

    this.props.onNavigating?.(page);
    if (!Number.isInteger(page)) return;
    this.props.onActivate?.(page);
    if (!this.state.isItemsActive[page]) {
      this.setStateSafely({ isItemsActive: this.props.tabList.map((_tab, index) => index === page) });
    }
  };

  private slideTo(toValue: number): void {
    const { curve: easing, fold: duration } = Theme.motion;
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(this.marker, { toValue, duration, easing, useNativeDriver, isInteraction: false }).start();
  }

  private measure = (index: number, { nativeEvent: { layout } }: LayoutChangeEvent): void => {
    const previous = this.measured[index];
    if (previous?.x === layout.x && previous.width === layout.width) return;
    // The browser only reports the layout of a tab that has grown, not of those that it moves.
    if (Platform.OS === 'web' && previous) this.moveAfter(index, layout.width - previous.width);
    this.measured[index] = { x: layout.x, width: layout.width };
    this.publishLayouts();
  };

  private moveAfter(index: number, delta: number): void {
    this.measured = this.measured.map((markStyle, at) =>
      at > index ? { ...markStyle, x: markStyle.x + delta } : markStyle,
    );
  }

  private publishLayouts(): void {
    const layouts = this.props.tabList.map((_tab, index) => this.measured[index]);
    if (layouts.every((place) => place !== undefined)) this.setStateSafely({ layouts });
  }

  private press = (index: number): void => this.props.onPress?.(index);

  private renderMarks(): ReactNode {
    const { activeBarStyle, activeBarWrapperStyle, activeImageBg, pageX, showUnderline = true } = this.props;
    const width = Number(StyleSheet.flatten(activeBarStyle)?.width ?? BAR_WIDTH);
    const offsets = barOffsets(this.state.layouts, width);
    const [first = 0] = offsets;
    const isPlaced = offsets.length > 0 && !!pageX;
    // With a single tab the underline doesn't move, but an interpolation needs two values.
    const stops = offsets.length > 1 ? offsets : [first, first];
    const translateX = this.marker.interpolate({
      inputRange: stops.map((_offset, index) => index),
      outputRange: stops,
      extrapolate: 'clamp',
    });
    const place = [styles.mark, { transform: [{ translateX }] }];
    return (
      <>
        {activeImageBg && (
          <Animated.View style={[place, styles.image, !isPlaced && styles.unseen]}>
            <Image source={activeImageBg} />
          </Animated.View>
        )}
        {showUnderline && isPlaced && (
          <Animated.View style={[place, styles.barWrapper, activeBarWrapperStyle]}>
            <View style={[styles.bar, { width }, activeBarStyle]} />
          </Animated.View>
        )}
      </>
    );
  }

  override render() {
    const { contentContainerStyle, isDotCountShape, itemStyle, stateKey = '', style, tabList } = this.props;
    const { onMomentumScrollBegin, onMomentumScrollEnd, onScrollBeginDrag, onScrollEndDrag } = this.props;
    return (
      <HorizontalScroll
        ref={this.row}
        role="tablist"
        {...arrowKeys('tab')}
        {...{ onMomentumScrollBegin, onMomentumScrollEnd, onScrollBeginDrag, onScrollEndDrag }}
        onLayout={this.onLayout}
        bounces={false}
        overScrollMode="never"
        keyboardDismissMode="on-drag"
        style={[styles.row, style]}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      >
        {this.renderMarks()}
        {tabList.map((item, index) => (
          <ScrollTabsNavItem
            key={`${stateKey}${item.key}`}
            item={item}
            index={index}
            active={!!this.state.isItemsActive[index]}
            onPress={this.press}
            onMeasure={this.measure}
            style={itemStyle}
            textStyle={this.props.itemTextStyle}
            activeTextStyle={this.props.itemActiveTextStyle}
            isDotCountShape={isDotCountShape}
          />
        ))}
      </HorizontalScroll>
    );
  }
}

const styles = Theme.createStyle({
  row: { width: '100%', flexGrow: 0 },
  content: { paddingHorizontal: 2 },
  mark: { position: 'absolute', left: 0, pointerEvents: 'none' },
  image: { top: 0 },
  unseen: { opacity: 0 },
  barWrapper: { bottom: 6 },
  bar: { height: 2, borderRadius: 2, backgroundColor: Theme.color_options_text },
});
