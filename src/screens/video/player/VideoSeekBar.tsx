import { PanResponder, Text, View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { seekBarProps } from '@/components/form/sliderProps';
import * as Theme from '@/components/theme/Theme';
import { formatTime } from '@/components/video-player/formatTime';
import type { VideoProgress } from '@/platform/video';

interface Props {
  onSeek: (seconds: number) => void;
}

interface State {
  /** In seconds. */
  time: number;
  duration: number;
  /** The position while it is dragged, from 0 to 1. */
  draggedTo?: number;
}

const KEY_STEP = 5;

/** The thin line under a video. It can be dragged from anywhere. */
export class VideoSeekBar extends SafeStateComp<Props, State> {
  override state: State = { time: 0, duration: 0 };

  private dragStart = 0;

  /** Called several times a second: only the line is drawn again. */
  onProgress = ({ currentTime, seekableDuration }: VideoProgress): void => {
    if (seekableDuration > 0) this.setStateSafely({ time: currentTime, duration: seekableDuration });
  };

  reset = (): void => this.setStateSafely({ time: 0, duration: 0, draggedTo: undefined });

  private get position(): number {
    const { time, duration } = this.state;
    return duration ? Math.min(time / duration, 1) : 0;
  }

  private positionAt = (dx: number): number => Math.max(0, Math.min(this.dragStart + dx / Theme.SCREEN_WIDTH, 1));

  private seek = (position: number): void => {
    const time = position * this.state.duration;
    this.setStateSafely({ time, draggedTo: undefined });
    this.props.onSeek(time);
  };

  private step = (step: 1 | -1): void => {
    const { time, duration } = this.state;
    if (duration) this.seek(Math.max(0, Math.min((time + step * KEY_STEP) / duration, 1)));
  };

  private endDrag = (dx: number): void => {
    if (dx === 0 || !this.state.duration) this.setStateSafely({ draggedTo: undefined });
    else this.seek(this.positionAt(dx));
  };

  private responder = PanResponder.create({
    onStartShouldSetPanResponder: () => this.state.duration > 0,
    onMoveShouldSetPanResponder: () => this.state.duration > 0,
    // Neither the pager nor the tabs may take over the gesture.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => (this.dragStart = this.position),
    onPanResponderMove: (_event, { dx }) => this.setStateSafely({ draggedTo: this.positionAt(dx) }),
    onPanResponderRelease: (_event, { dx }) => this.endDrag(dx),
    onPanResponderTerminate: () => this.setStateSafely({ draggedTo: undefined }),
  });

  override render() {
    const { duration, draggedTo } = this.state;
    const isDragging = draggedTo !== undefined;
    const position = draggedTo ?? this.position;
    const text = `${formatTime(position * duration, duration)} / ${formatTime(duration, duration)}`;
    return (
      <>
        {isDragging && <Text style={styles.time}>{text}</Text>}
        <View {...this.responder.panHandlers} {...seekBarProps(position, text, this.step)} style={styles.touch}>
          <View style={[styles.track, isDragging && styles.held]}>
            <View style={[styles.fill, { width: `${position * 100}%` }]} />
          </View>
        </View>
      </>
    );
  }
}

const styles = Theme.createStyle({
  touch: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 18,
    justifyContent: 'flex-end',
    ...({ touchAction: 'none' } as object),
  },
  track: { height: 1, backgroundColor: Theme.alpha(Theme.color_background, 0.3) },
  held: { height: 4 },
  fill: { height: '100%', backgroundColor: Theme.color_background },
  time: {
    position: 'absolute',
    bottom: 36,
    alignSelf: 'center',
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: 18,
    overflow: 'hidden',
    fontSize: 18,
    lineHeight: 24,
    fontVariant: ['tabular-nums'],
    color: Theme.color_background,
    backgroundColor: Theme.mask_color,
  },
});
