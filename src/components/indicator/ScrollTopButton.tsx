import type { ReactNode } from 'react';
import {
  Text,
  View,
  type Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { SafeStateComp } from '../base/SafeStateComp';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';
import { scrollListToTop, type Scrollable } from './scrollListToTop';

interface Position {
  current: number | string;
  total: number | string;
}

export interface ScrollTopButtonProps {
  /** The list, or a reference to it. */
  listInstance?: Scrollable | { current: Scrollable | null } | null;
  /** The scroll position, instead of calls to `onScroll`. */
  scrollY?: Animated.Value;
  /** How far the list must be scrolled for the button to appear; one screen by default. */
  threshold?: number;
  /** Returns the position in the list, shown while it scrolls. */
  onGetPosition?: () => Position | null | undefined;
  onScrollToTop?: () => void;
  style?: StyleProp<ViewStyle>;
}

interface State {
  isVisible: boolean;
  position?: Position;
}

/** Milliseconds after the last movement until the position disappears. */
const FLASH = 500;

/** A button that floats over a long list and scrolls it to the top. */
export class ScrollTopButton extends SafeStateComp<ScrollTopButtonProps, State> {
  override state: State = { isVisible: false };

  private timer?: ReturnType<typeof setTimeout>;
  private listener?: string;

  override componentDidMount(): void {
    this.listener = this.props.scrollY?.addListener(({ value }) => this.onScroll(value));
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    clearTimeout(this.timer);
    if (this.listener) this.props.scrollY?.removeListener(this.listener);
  }

  onScroll = (event: NativeSyntheticEvent<NativeScrollEvent> | number): void => {
    const offset = typeof event === 'number' ? event : event.nativeEvent.contentOffset.y;
    const threshold = this.props.threshold || Theme.SCREEN_HEIGHT;
    const { isVisible } = this.state;
    if (isVisible && offset < threshold) this.setStateSafely({ isVisible: false });
    else if (isVisible || offset > threshold) {
      if (!isVisible) this.setStateSafely({ isVisible: true });
      this.flashPosition();
    }
  };

  private flashPosition(): void {
    const position = this.props.onGetPosition?.() ?? undefined;
    const { position: shown } = this.state;
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.setStateSafely({ position: undefined }), FLASH);
    if (position?.current !== shown?.current || position?.total !== shown?.total) this.setStateSafely({ position });
  }

  scrollToTop = (): void => {
    try {
      scrollListToTop(this.props.listInstance);
      this.props.onScrollToTop?.();
      this.setStateSafely({ isVisible: false });
    } catch (error) {
      console.log(error);
    }
  };

  override render(): ReactNode {
    const { isVisible, position } = this.state;
    if (!isVisible) return null;
    return (
      <View style={[styles.place, this.props.style]}>
        <View style={styles.circle} />
        {position ? (
          <View pointerEvents="none" style={styles.content}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.figure}>
              {position.current}
            </Text>
            <View style={styles.line} />
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.figure}>
              {position.total}
            </Text>
          </View>
        ) : (
          <PressArea aria-label="回到顶部" hitSlop={2} onPress={this.scrollToTop} style={styles.content}>
            <ZIcon type={GLYPHS.toTop} size={21} color="#333333" />
          </PressArea>
        )}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  place: {
    position: 'absolute',
    right: 0.043 * Theme.SCREEN_WIDTH,
    bottom: 0.014 * Theme.SCREEN_HEIGHT + Theme.IPHONE_X_LANDSCOPE_BOTTOM,
    zIndex: 100000,
  },
  circle: {
    ...Theme.absoluteFillObject,
    borderWidth: 1,
    borderColor: '#EAEAEA',
    borderRadius: 20,
    opacity: 0.8,
    backgroundColor: '#FFFFFF',
  },
  content: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  figure: { fontSize: 12, color: '#333333' },
  line: { width: '100%', height: 1, backgroundColor: '#999999' },
});
