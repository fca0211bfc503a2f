import type { ReactNode } from 'react';
import {
  Animated,
  PanResponder,
  View,
  type PanResponderGestureState,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { SafeStateComp } from '../base/SafeStateComp';
import * as Theme from '../theme/Theme';
import { maskColor } from './AnimatedModal';
import { Backdrop } from './Backdrop';
import { hasNativeDriver, isMotionReduced } from './motion';
import { PressGate } from './PressGate';

export interface SliderProps {
  viewWidth: number;
  style?: StyleProp<ViewStyle>;
  onStartOpenSlider?: () => void;
  onOpenSlider?: () => void;
  onCloseSlider?: () => void;
  children?: ReactNode;
}

/** A drag up to this angle from the horizontal moves the panel; a steeper one scrolls its content. */
const STEEPEST = Math.tan((20 * Math.PI) / 180);
/** The fraction of its width beyond which a released panel closes. */
const OPEN_SLIDER_THRESHOLD = 0.8;
const FLICK = 0.1;

/** Whether a released panel slides back in; `dx` is how far it was dragged. */
export const shouldStayOpen = ({ dx, vx }: { dx: number; vx: number }, width: number): boolean =>
  Math.abs(vx) > FLICK ? vx < 0 : dx <= width * OPEN_SLIDER_THRESHOLD;

/** A panel that slides in from the right edge over a dimmed screen and can be dragged out again. */
export class Slider extends SafeStateComp<SliderProps> {
  /** The slider that was mounted last. */
  static SLIDER_INST: Slider | null = null;

  private translateX = new Animated.Value(this.props.viewWidth);
  private animating = false;
  private gestureHandling = false;
  private isClosing = false;

  override componentDidMount(): void {
    Slider.SLIDER_INST = this;
    this.openSlider();
  }

  override componentWillUnmount(): void {
    if (Slider.SLIDER_INST === this) Slider.SLIDER_INST = null;
    this.translateX.stopAnimation();
    super.componentWillUnmount();
  }

  openSlider = (): void => {
    this.props.onStartOpenSlider?.();
    this.move(0, () => this.props.onOpenSlider?.());
  };

  closeSlider = (): void => this.move(this.props.viewWidth, () => this.props.onCloseSlider?.());

  private move(toValue: number, onEnd: () => void): void {
    const settings = { toValue, useNativeDriver: hasNativeDriver };
    // Counts as closed when it is out of sight: the screen below can be used before the spring animation ends.
    const isClosing = (this.isClosing = toValue > 0);
    const movement = isMotionReduced()
      ? Animated.timing(this.translateX, { ...settings, duration: Theme.motion.reduced })
      : Animated.spring(this.translateX, {
          ...settings,
          bounciness: 0,
          restSpeedThreshold: isClosing ? 200 : 0.05,
          restDisplacementThreshold: isClosing ? 2 : 0.5,
        });
    this.animating = true;
    movement.start(({ finished }) => {
      if (!finished || this.unmount) return;
      this.animating = false;
      onEnd();
    });
  }

  private acceptsPresses = (): boolean => !this.isClosing;

  private snap = (gesture: PanResponderGestureState): void => {
    this.gestureHandling = false;
    if (shouldStayOpen(gesture, this.props.viewWidth)) this.openSlider();
    else this.closeSlider();
  };

  private pan = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
      !this.animating && !this.gestureHandling && Math.abs(dx) > 4 && Math.abs(dy) <= Math.abs(dx) * STEEPEST,
    onPanResponderGrant: () => {
      this.gestureHandling = true;
    },
    onPanResponderMove: (_event, { dx }) => dx >= 0 && this.translateX.setValue(dx),
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_event, gesture) => this.snap(gesture),
    onPanResponderTerminate: (_event, gesture) => this.snap(gesture),
  });

  override render() {
    const { viewWidth, style, children } = this.props;
    const opacity = this.translateX.interpolate({
      inputRange: [0, viewWidth],
      outputRange: [1, 0],
      extrapolate: 'clamp',
    });
    const movement = isMotionReduced() ? { opacity } : { transform: [{ translateX: this.translateX }] };
    return (
      <View style={styles.container} {...this.pan.panHandlers}>
        <Animated.View style={[Theme.absoluteFillObject, styles.backdrop, { opacity }]}>
          <Backdrop style={styles.press} onPress={this.closeSlider} />
        </Animated.View>
        <Animated.View style={[styles.panel, { width: viewWidth }, style, movement]}>
          <PressGate isOpen={this.acceptsPresses}>{children}</PressGate>
        </Animated.View>
      </View>
    );
  }
}

/** Closes the open slider. */
export const closeSliderInside = (): void => Slider.SLIDER_INST?.closeSlider();

export default Slider;

const styles = Theme.createStyle({
  container: { flex: 1, width: '100%', flexDirection: 'row', justifyContent: 'flex-end', overflow: 'hidden' },
  backdrop: { backgroundColor: maskColor },
  press: { flex: 1, cursor: 'auto' },
  panel: {
    height: '100%',
    elevation: 10,
    shadowColor: '#565656',
    shadowOffset: { width: 2, height: 1 },
    shadowOpacity: 0.7,
    shadowRadius: 10,
  },
});
