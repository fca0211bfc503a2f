import { PanResponder, Text, View } from 'react-native';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { seekBarProps } from '../../../components/form/sliderProps';
import * as Theme from '../../../components/theme/Theme';
import { formatTime } from '../../../components/video-player/formatTime';
import type { VideoProgress } from '../../../platform/video';

interface Props {
  onSeek: (seconds: number) => void;
}

interface State {
  /** In seconds. */
  time: number;
  duration: number;
  /** Where a finger holds it, from 0 to 1. */
  held?: number;
}

const KEY_STEP = 5;

/** The thin line under a video. It can be dragged from anywhere. */
export class VideoSeekBar extends SafeStateComp<Props, State> {
  override state: State = { time: 0, duration: 0 };

  private grabbedAt = 0;

  /** Called several times a second: only the line is drawn again. */
  onProgress = ({ currentTime, seekableDuration }: VideoProgress): void => {
    if (seekableDuration > 0) this.setStateSafely({ time: currentTime, duration: seekableDuration });
  };

  empty = (): void => this.setStateSafely({ time: 0, duration: 0, held: undefined });

  private get place(): number {
    const { time, duration } = this.state;
    return duration ? Math.min(time / duration, 1) : 0;
  }

  private placeAt = (dx: number): number => Math.max(0, Math.min(this.grabbedAt + dx / Theme.SCREEN_WIDTH, 1));

  private seek = (place: number): void => {
    const time = place * this.state.duration;
    this.setStateSafely({ time, held: undefined });
    this.props.onSeek(time);
  };

  private step = (step: 1 | -1): void => {
    const { time, duration } = this.state;
    if (duration) this.seek(Math.max(0, Math.min((time + step * KEY_STEP) / duration, 1)));
  };

  private release = (dx: number): void => {
    if (dx === 0 || !this.state.duration) this.setStateSafely({ held: undefined });
    else this.seek(this.placeAt(dx));
  };

  private responder = PanResponder.create({
    onStartShouldSetPanResponder: () => this.state.duration > 0,
    onMoveShouldSetPanResponder: () => this.state.duration > 0,
    // Neither the pager nor the tabs take the finger away.
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => (this.grabbedAt = this.place),
    onPanResponderMove: (_event, { dx }) => this.setStateSafely({ held: this.placeAt(dx) }),
    onPanResponderRelease: (_event, { dx }) => this.release(dx),
    onPanResponderTerminate: () => this.setStateSafely({ held: undefined }),
  });

  override render() {
    const { duration, held } = this.state;
    const isHeld = held !== undefined;
    const place = held ?? this.place;
    const text = `${formatTime(place * duration, duration)} / ${formatTime(duration, duration)}`;
    return (
      <>
        {isHeld && <Text style={styles.time}>{text}</Text>}
        <View {...this.responder.panHandlers} {...seekBarProps(place, text, this.step)} style={styles.touch}>
          <View style={[styles.track, isHeld && styles.held]}>
            <View style={[styles.fill, { width: `${place * 100}%` }]} />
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
