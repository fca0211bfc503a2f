/*
 * Slides a panel in over its children and darkens them, both driven by one animated value that
 * runs from 0 (closed) to 1 (open). Opening and closing go through `move`, which starts the
 * animation. Its progress comes back through a listener that keeps `drawerShown` in step, and that
 * state decides whether the overlay takes presses and the panel counts as open for the focus. The
 * owner hears of opened or closed only when a movement has run to its end.
 */
import { Component, type ReactNode } from 'react';
import { Animated, Keyboard, View } from 'react-native';
import * as Theme from '../theme/Theme';
import { Backdrop } from './Backdrop';
import { FocusScope } from './FocusScope';
import { hasNativeDriver, isMotionReduced } from './motion';
import { PressGate } from './PressGate';

export interface DrawerVerticalProps {
  /** Covers the whole window and opens automatically. */
  top?: boolean;
  open?: boolean;
  drawerHeight?: number;
  /** The edge from which the panel slides in. */
  drawerPosition?: 'bottom' | 'top';
  drawerBackgroundColor?: string;
  /** A locked drawer doesn't close when the area beside its panel is pressed. */
  drawerLockMode?: 'locked-closed' | 'locked-open';
  keyboardDismissMode?: 'none' | 'on-drag';
  useNativeAnimations?: boolean;
  label?: string;
  renderNavigationView: () => ReactNode;
  onDrawerSlide?: (event: { nativeEvent: { offset: number } }) => void;
  onDrawerStateChanged?: (state: 'Idle' | 'Settling') => void;
  onDrawerOpen?: () => void;
  onDrawerClose?: () => void;
  onOverlayPress?: () => void;
  children?: ReactNode;
}

type SpringSettings = Partial<Omit<Animated.SpringAnimationConfig, 'toValue'>>;

interface State {
  drawerShown: boolean;
}

const DARKEST = 0.7;

/** A panel that slides in over its children from the top or the bottom edge. */
export class DrawerVertical extends Component<DrawerVerticalProps, State> {
  static positions = { top: 'top', Right: 'bottom' } as const;

  override state: State = { drawerShown: false };
  private openValue = new Animated.Value(0);
  /**
   * Set as soon as closing starts, while `drawerShown` stays true until the value is back at 0. A
   * plain field will do, since `PressGate` gets a function that reads it.
   */
  private isClosing = false;

  override componentDidMount(): void {
    // The listener has to be there before the first movement, or its progress would go unreported.
    this.openValue.addListener(this.onProgress);
    if (this.props.top) this.openDrawer();
  }

  override componentDidUpdate({ open }: DrawerVerticalProps): void {
    // Acts only on a change of `open`, and not if the drawer is already in that state, as when a
    // press on the overlay closed it and the owner sets `open` to false afterwards.
    if (this.props.open === open || this.props.open === this.state.drawerShown) return;
    if (this.props.open) this.openDrawer();
    else this.closeDrawer();
  }

  override componentWillUnmount(): void {
    // Ends a running movement as unfinished, so its callback returns early and neither sets state
    // nor calls the owner.
    this.openValue.stopAnimation();
    this.openValue.removeAllListeners();
  }

  private onProgress = ({ value }: { value: number }): void => {
    this.setShown(value > 0);
    if (this.props.keyboardDismissMode === 'on-drag') Keyboard.dismiss();
    this.props.onDrawerSlide?.({ nativeEvent: { offset: value } });
  };

  private setShown(drawerShown: boolean): void {
    if (drawerShown !== this.state.drawerShown) this.setState({ drawerShown });
  }

  openDrawer = (options?: SpringSettings): void =>
    this.move({ toValue: 1, restSpeedThreshold: 0.1, ...options }, this.props.onDrawerOpen);

  /**
   * The higher rest speed than for opening lets the spring count as finished sooner, so
   * `onDrawerClose` doesn't wait for the last slow bit.
   */
  closeDrawer = (options?: SpringSettings): void =>
    this.move({ toValue: 0, restSpeedThreshold: 1, ...options }, this.props.onDrawerClose);

  private move(settings: SpringSettings & { toValue: 0 | 1 }, onEnd?: () => void): void {
    this.isClosing = settings.toValue === 0;
    const useNativeDriver = hasNativeDriver && this.props.useNativeAnimations !== false;
    const movement = isMotionReduced()
      ? Animated.timing(this.openValue, { toValue: settings.toValue, duration: Theme.motion.reduced, useNativeDriver })
      : Animated.spring(this.openValue, { bounciness: 0, useNativeDriver, ...settings });
    this.props.onDrawerStateChanged?.('Settling');
    movement.start(({ finished }) => {
      // A movement replaced by another, such as closing halfway through opening, ends unfinished:
      // only the newer one reports its end and `Idle`.
      if (!finished) return;
      this.setShown(settings.toValue === 1);
      onEnd?.();
      this.props.onDrawerStateChanged?.('Idle');
    });
  }

  private acceptsPresses = (): boolean => !this.isClosing;

  private onOverlayPress = (): void => {
    const { drawerLockMode } = this.props;
    // While the drawer is shown only `locked-open` blocks the press; `locked-closed` counts only
    // while it isn't shown.
    const isLocked = drawerLockMode === (this.state.drawerShown ? 'locked-open' : 'locked-closed');
    if (isLocked) return;
    this.props.onOverlayPress?.();
    this.closeDrawer();
  };

  override render() {
    const { top, label, drawerHeight = 0, drawerPosition = 'top', drawerBackgroundColor: backgroundColor } = this.props;
    const { drawerShown } = this.state;
    // With a height of 300, a bottom panel starts at 300 and a top one at -300; both end at 0.
    const away = drawerPosition === 'top' ? -drawerHeight : drawerHeight;
    // Clamped, so a spring that overshoots 1 neither moves the panel past its edge nor darkens
    // beyond 0.7.
    const between = (closed: number, open: number) =>
      this.openValue.interpolate({ inputRange: [0, 1], outputRange: [closed, open], extrapolate: 'clamp' });
    const movement = isMotionReduced() ? { opacity: between(0, 1) } : { transform: [{ translateY: between(away, 0) }] };
    return (
      <View style={top ? Theme.absoluteFillObject : styles.inPage} pointerEvents="box-none">
        {this.props.children}
        <Animated.View
          style={[Theme.absoluteFillObject, styles.overlay, { opacity: between(0, DARKEST) }]}
          pointerEvents={drawerShown ? 'auto' : 'none'}
        >
          <Backdrop style={styles.press} onPress={this.onOverlayPress} />
        </Animated.View>
        <FocusScope
          isOpen={drawerShown}
          aria-label={label}
          style={[styles.panel, { height: drawerHeight, [drawerPosition]: 0, backgroundColor }, movement]}
        >
          <PressGate isOpen={this.acceptsPresses}>{this.props.renderNavigationView()}</PressGate>
        </FocusScope>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  inPage: { flex: 1, overflow: 'hidden' },
  overlay: { backgroundColor: '#000000' },
  press: { flex: 1, cursor: 'auto' },
  panel: { position: 'absolute', left: 0, right: 0 },
});
