import { Component } from 'react';
import { Animated, TouchableWithoutFeedback, type ImageStyle, type StyleProp } from 'react-native';
import { hasNativeDriver } from '../overlay/motion';
import icon_dianzan from '../vosk-img/icon_dianzan.png';

export interface AnimatedHeartProps {
  x: number;
  y: number;
  style?: StyleProp<ImageStyle>;
  onPress?: () => void;
  /** Called when the animation has ended: the parent then removes the heart. */
  onEnd?: () => void;
}

const TILTS = ['-25deg', '-15deg', '0deg', '15deg'];

/** A heart that appears where a video was double-tapped, and floats away. */
export class AnimatedHeart extends Component<AnimatedHeartProps> {
  private step = new Animated.Value(0);
  private tilt = TILTS[Math.floor(Math.random() * TILTS.length)] ?? '0deg';

  override componentDidMount(): void {
    const useNativeDriver = hasNativeDriver;
    Animated.sequence([
      Animated.spring(this.step, { toValue: 1, bounciness: 3, speed: 40, useNativeDriver }),
      Animated.timing(this.step, { toValue: 2, useNativeDriver }),
    ]).start(({ finished }) => {
      if (finished) this.props.onEnd?.();
    });
  }

  /** All changes are animated without rendering. */
  override shouldComponentUpdate(): boolean {
    return false;
  }

  override componentWillUnmount(): void {
    this.step.stopAnimation();
  }

  private along = (outputRange: number[]) => this.step.interpolate({ inputRange: [0, 1, 2], outputRange });

  private press = (): void => this.props.onPress?.();

  override render() {
    const { x, y, style } = this.props;
    const moving = {
      opacity: this.along([1, 1, 0]),
      transform: [{ translateY: this.along([0, 0, -50]) }, { rotate: this.tilt }, { scale: this.along([1, 0.8, 2]) }],
    };
    return (
      <TouchableWithoutFeedback onPress={this.press}>
        <Animated.Image source={icon_dianzan} style={[{ position: 'absolute', left: x, top: y }, style, moving]} />
      </TouchableWithoutFeedback>
    );
  }
}
