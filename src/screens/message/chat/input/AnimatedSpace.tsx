import type { ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { isMotionReduced } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';

interface Props {
  height: number;
  /** Milliseconds. */
  duration: number;
  /** After each animation step, so that the list above can scroll along. */
  onMove: () => void;
  onClosed: () => void;
  children: ReactNode;
}

/** Space at the foot of a page that grows and shrinks with an animation. */
export class AnimatedSpace extends SafeStateComp<Props, { height: number }> {
  override state = { height: 0 };

  private value = new Animated.Value(0);

  override componentDidMount(): void {
    this.value.addListener(({ value }) => this.setStateSafely({ height: value }));
  }

  override componentDidUpdate(props: Props, state: { height: number }): void {
    if (props.height !== this.props.height) this.move();
    if (state.height !== this.state.height) this.props.onMove();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.value.removeAllListeners();
    this.value.stopAnimation();
  }

  private move(): void {
    const { height, duration, onClosed } = this.props;
    Animated.timing(this.value, {
      toValue: height,
      duration: isMotionReduced() ? 0 : duration,
      easing: Theme.motion.curve,
      useNativeDriver: false,
      isInteraction: false,
    }).start(({ finished }) => finished && height === 0 && onClosed());
  }

  override render() {
    return <View style={[styles.space, { height: this.state.height }]}>{this.props.children}</View>;
  }
}

const styles = Theme.createStyle({
  space: { overflow: 'hidden' },
});
