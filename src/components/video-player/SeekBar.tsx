import { Component } from 'react';
import { PanResponder, View, type ColorValue } from 'react-native';
import { seekBarProps } from '../form/sliderProps';
import * as Theme from '../theme/Theme';

export interface SeekBarProps {
  /** From 0 to 1. */
  progress: number;
  /** The progress for screen readers. */
  text: string;
  color?: ColorValue;
  onSeekStart: () => void;
  onSeek: (progress: number) => void;
  onSeekEnd: (progress: number) => void;
  /** A step by keyboard or screen reader. */
  onStep: (step: 1 | -1) => void;
}

const HANDLE = 14;
const TOUCH = 44;

/** A track with a handle that can be dragged. */
export class SeekBar extends Component<SeekBarProps> {
  private trackWidth = 0;
  private grabbedAt = 0;

  private progressAt = (dx: number): number => Math.max(0, Math.min(this.grabbedAt + dx / this.trackWidth, 1)) || 0;

  private responder = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    // A list around the player must not take over the touch.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      this.grabbedAt = this.props.progress;
      this.props.onSeekStart();
    },
    onPanResponderMove: (_event, { dx }) => this.props.onSeek(this.progressAt(dx)),
    onPanResponderRelease: (_event, { dx }) => this.props.onSeekEnd(this.progressAt(dx)),
    onPanResponderTerminate: (_event, { dx }) => this.props.onSeekEnd(this.progressAt(dx)),
  });

  override render() {
    const { progress, text, color = '#FFF', onStep } = this.props;
    const left = `${progress * 100}%` as const;
    return (
      <View
        style={styles.bar}
        onLayout={({ nativeEvent }) => {
          this.trackWidth = nativeEvent.layout.width;
        }}
      >
        <View style={styles.track} />
        <View style={[styles.fill, { width: left, backgroundColor: color }]} />
        <View
          {...this.responder.panHandlers}
          {...seekBarProps(progress, text, onStep)}
          style={[styles.touch, { left }]}
        >
          <View style={[styles.handle, { backgroundColor: color }]} />
        </View>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  bar: { flex: 1, height: TOUCH, marginHorizontal: HANDLE / 2, justifyContent: 'center' },
  track: { height: 2, borderRadius: 1, backgroundColor: Theme.alpha(Theme.color_background, 0.4) },
  fill: { position: 'absolute', left: 0, height: 2, borderRadius: 1 },
  touch: {
    position: 'absolute',
    width: TOUCH,
    height: TOUCH,
    marginLeft: -TOUCH / 2,
    alignItems: 'center',
    justifyContent: 'center',
    // Nor must a swiper around the player, in the browser.
    ...({ touchAction: 'none' } as object),
  },
  handle: { width: HANDLE, height: HANDLE, borderRadius: HANDLE / 2 },
});
