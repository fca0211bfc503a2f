import { Component } from 'react';
import { Image, PanResponder, View, type GestureResponderEvent } from 'react-native';
import { seekBarProps } from '@/components/form/sliderProps';
import * as Theme from '@/components/theme/Theme';
import icon_video_circle from '@/components/vosk-img/icon_video_circle.png';

interface Props {
  /** All from 0 to 1: the playback position, and how far the video is buffered. */
  position: number;
  playable: number;
  /** The position in words. */
  text: string;
  onSeekStart: () => void;
  onSeek: (position: number) => void;
  onSeekEnd: (position: number) => void;
  /** Steps of the keyboard and of screen readers. */
  onStep: (step: 1 | -1) => void;
}

const HANDLE = 16;
const TOUCH_SIZE = 44;
/** Points that a finger may move during a tap. */
const TAP = 4;

const clampToBar = (position: number): number => Math.max(0, Math.min(position, 1)) || 0;

/** The seek bar of a replay. Its handle can be dragged, and a tap jumps to that position. */
export class ReplaySeekBar extends Component<Props> {
  private width = 0;
  private dragStart = 0;
  private tappedAt = 0;

  private responder = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    // Neither the room's pager nor the screen beneath may take over the gesture.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
      this.dragStart = this.props.position;
      this.tappedAt = clampToBar((nativeEvent.locationX - HANDLE / 2) / this.width);
      this.props.onSeekStart();
    },
    onPanResponderMove: (_event, { dx }) => this.props.onSeek(clampToBar(this.dragStart + dx / this.width)),
    onPanResponderRelease: (_event, { dx }) =>
      this.props.onSeekEnd(Math.abs(dx) < TAP ? this.tappedAt : clampToBar(this.dragStart + dx / this.width)),
    onPanResponderTerminate: () => this.props.onSeekEnd(this.dragStart),
  });

  override render() {
    const { position, playable, text, onStep } = this.props;
    return (
      <View {...this.responder.panHandlers} {...seekBarProps(position, text, onStep)} style={styles.touch}>
        <View
          pointerEvents="none"
          onLayout={({ nativeEvent }) => {
            this.width = nativeEvent.layout.width;
          }}
          style={styles.track}
        >
          <View style={[styles.part, styles.playable, { width: `${playable * 100}%` }]} />
          <View style={[styles.part, { width: `${position * 100}%` }]} />
          <Image source={icon_video_circle} style={[styles.handle, { left: `${position * 100}%` }]} />
        </View>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  touch: {
    height: TOUCH_SIZE - 16,
    paddingHorizontal: HANDLE / 2,
    justifyContent: 'center',
    ...({ touchAction: 'none' } as object),
  },
  track: { height: 4, borderRadius: 2, backgroundColor: Theme.alpha(Theme.color_background, 0.3) },
  part: { position: 'absolute', left: 0, height: 4, borderRadius: 2, backgroundColor: Theme.color_background },
  playable: { opacity: 0.5 },
  handle: { position: 'absolute', top: -6, width: HANDLE, height: HANDLE, marginLeft: -HANDLE / 2 },
});
