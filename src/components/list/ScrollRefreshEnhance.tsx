import { cloneElement, type ReactElement } from 'react';
import {
  Animated,
  Platform,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { SafeStateComp } from '../base/SafeStateComp';
import * as Theme from '../theme/Theme';
import { PullGesture } from './pull';
import {
  ANIMATE_DURAION,
  createPullMeasures,
  DEFAULT_DRAG_THRESHOLD,
  DEFAULT_LOTTIE_SPEED,
  INIT_LOADING_RECT,
  LOADING_RANGE,
  MAX_LOADING_RECT,
  MIN_LOADING_RECT,
} from './pullMeasures';
import { RefreshIndicator } from './RefreshIndicator';

export {
  ANIMATE_DURAION,
  DEFAULT_DRAG_THRESHOLD,
  DEFAULT_LOTTIE_SPEED,
  INIT_LOADING_RECT,
  INIT_TOP_OFFSET,
  LOADING_RANGE,
  LOADING_RANGE_DELTA,
  MAX_EXCEL_DRAG_DISTANCE,
  MAX_LOADING_BOUNCE_DURATION,
  MAX_LOADING_RECT,
  MIN_LOADING_RECT,
  SLOW_FACTOR,
} from './pullMeasures';

export interface ScrollRefreshEnhanceProps {
  /** Whether pull-to-refresh is enabled. */
  agentRefresh?: boolean;
  /** The indicator's position while refreshing, for example below a header that covers the list. */
  offset?: number;
  dragThreshold?: number;
  wrapperStyle?: StyleProp<ViewStyle>;
  refreshing?: boolean;
  onRefresh?: () => void;
  lottieSpeed?: number;
  /** A single scroll view. */
  children: ReactElement<{ scrollEnabled?: boolean }>;
}

interface State {
  refreshIndicatorRect: number;
  loadingProgress: number;
  isPlaying: boolean;
  isPullEnabled: boolean;
  isChildEnabled: boolean;
}

type ScrollEvent = Pick<NativeSyntheticEvent<Pick<NativeScrollEvent, 'contentOffset'>>, 'nativeEvent'>;

const GROW_TIME = 110;

/** A list with the app's own pull-to-refresh. The caller must pass every scroll event to `checkOffsetY`. */
export class ScrollRefreshEnhance extends SafeStateComp<ScrollRefreshEnhanceProps, State> {
  override state: State = {
    refreshIndicatorRect: INIT_LOADING_RECT,
    loadingProgress: LOADING_RANGE[0],
    isPlaying: false,
    isPullEnabled: true,
    isChildEnabled: true,
  };

  private measures = createPullMeasures(this.props.offset ?? 0, this.props.dragThreshold ?? DEFAULT_DRAG_THRESHOLD);
  private refreshControlerOffsetTop = new Animated.Value(this.measures.restTop);
  private refreshControlerScale = new Animated.Value(1);
  private top = this.measures.restTop;
  /** The indicator is being released or moved. */
  private animating = false;
  /** The last distance of the current pull. */
  private lastPull?: number;

  override componentDidUpdate({ agentRefresh, refreshing }: ScrollRefreshEnhanceProps): void {
    const isOn = agentRefresh !== false && this.props.agentRefresh !== false;
    if (!isOn || !refreshing === !this.props.refreshing) return;
    if (refreshing) this.hide();
    else if (!this.animating) this.show();
  }

  /** Allows a pull only while the list is at its top. */
  checkOffsetY = ({ nativeEvent }: ScrollEvent): void => this.setEnabled(nativeEvent.contentOffset.y <= 0);

  setEnabled = (isPullEnabled = true): void => {
    if (isPullEnabled !== this.state.isPullEnabled) this.setStateSafely({ isPullEnabled });
  };

  setScrollerEnabled = (isChildEnabled = true): void => this.setStateSafely({ isChildEnabled });

  setChildEnabled = this.setScrollerEnabled;

  private onPull = (drag: number): void => {
    if (this.animating) return;
    const { refreshIndicatorRect: diameter, loadingProgress: progress } = this.state;
    const next = this.measures.moveIndicator({ top: this.top, diameter, progress }, this.lastPull ?? 0, drag);
    if (!next) return;
    this.lastPull = drag;
    this.top = next.top;
    this.refreshControlerOffsetTop.setValue(next.top);
    this.setStateSafely({ refreshIndicatorRect: next.diameter, loadingProgress: next.progress });
  };

  private release = (drag: number): void => {
    if (this.lastPull === undefined) return;
    this.lastPull = undefined;
    this.animating = true;
    const { dragThreshold, refreshTop, restTop } = this.measures;
    if (drag < dragThreshold) {
      this.animate(this.refreshControlerOffsetTop, restTop, ANIMATE_DURAION);
      this.hide();
    } else if (drag > dragThreshold) {
      this.animate(this.refreshControlerOffsetTop, refreshTop, this.measures.bounceTime(drag), this.startRefresh);
    } else this.startRefresh();
  };

  private startRefresh = (): void => {
    this.props.onRefresh?.();
    // State changes that the caller makes in `onRefresh` render together with this update, while the indicator still
    // counts as busy.
    this.setStateSafely({ isPlaying: true }, () => {
      this.animating = false;
      // An empty list shows its own placeholder instead.
      if (!this.props.refreshing) this.hide();
    });
  };

  private show(): void {
    const isShownByPull = Math.round(this.state.refreshIndicatorRect) === MAX_LOADING_RECT;
    if (isShownByPull) return;
    this.animating = true;
    this.refreshControlerScale.setValue(0);
    this.refreshControlerOffsetTop.setValue(this.measures.refreshTop);
    const loading = { refreshIndicatorRect: MAX_LOADING_RECT, loadingProgress: LOADING_RANGE[1], isPlaying: true };
    this.setStateSafely(loading, () =>
      this.animate(this.refreshControlerScale, 1, GROW_TIME, () => (this.animating = false)),
    );
  }

  private hide(): void {
    this.animating = true;
    this.animate(this.refreshControlerScale, 0, ANIMATE_DURAION, this.reset);
  }

  private reset = (): void => {
    this.top = this.measures.restTop;
    this.refreshControlerOffsetTop.setValue(this.top);
    const still = { refreshIndicatorRect: MIN_LOADING_RECT, loadingProgress: LOADING_RANGE[0], isPlaying: false };
    this.setStateSafely(still, () => {
      this.refreshControlerScale.setValue(1);
      this.animating = false;
      // A refresh may have started while the indicator was hiding.
      if (this.props.refreshing) this.show();
    });
  };

  private animate(value: Animated.Value, toValue: number, duration: number, done?: () => void): void {
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(value, { toValue, duration, useNativeDriver, isInteraction: false }).start(({ finished }) => {
      if (finished) done?.();
    });
  }

  override render() {
    const { agentRefresh = true, children, lottieSpeed = DEFAULT_LOTTIE_SPEED, refreshing, wrapperStyle } = this.props;
    const { isChildEnabled, isPlaying, isPullEnabled, loadingProgress, refreshIndicatorRect } = this.state;
    return (
      <PullGesture
        isEnabled={agentRefresh && !refreshing && isPullEnabled}
        onPull={this.onPull}
        onRelease={this.release}
        style={[styles.wrapper, wrapperStyle]}
      >
        {isChildEnabled ? children : cloneElement(children, { scrollEnabled: false })}
        {agentRefresh && (
          <RefreshIndicator
            top={this.refreshControlerOffsetTop}
            scale={this.refreshControlerScale}
            diameter={refreshIndicatorRect}
            progress={loadingProgress}
            isPlaying={isPlaying}
            speed={lottieSpeed}
          />
        )}
      </PullGesture>
    );
  }
}

export default ScrollRefreshEnhance;

const styles = Theme.createStyle({
  wrapper: { flex: 1, width: '100%', flexDirection: 'column', overflow: 'hidden' },
});
