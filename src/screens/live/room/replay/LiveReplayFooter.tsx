import { Text, View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import { formatTime } from '@/components/video-player/formatTime';
import type { LiveRoom } from '@/framework/api/records/live';
import type { VideoProgress } from '@/platform/video';
import { BottomShade } from '../overlay/BottomShade';
import { GoodsButton } from '../overlay/GoodsButton';
import { ReplaySeekBar } from './ReplaySeekBar';

interface Props {
  liveDetail: LiveRoom;
  /** In seconds. */
  duration: number;
  rate: number;
  isRateOpen: boolean;
  onSeekStart: () => void;
  onSeekEnd: () => void;
  seekTo: (seconds: number) => void;
  /** The seek bar was dragged to its end. */
  onEnd: () => void;
  toggleRate: () => void;
}

interface State {
  currentTime: number;
  playableDuration: number;
  /** The position while it is dragged, from 0 to 1. */
  draggedTo?: number;
}

const KEY_STEP = 10;

/** The foot of a recorded show. It follows the video by itself: the room needn't be drawn for that. */
export class LiveReplayFooter extends SafeStateComp<Props, State> {
  override state: State = { currentTime: 0, playableDuration: 0 };

  onProgress = ({ currentTime, playableDuration }: Pick<VideoProgress, 'currentTime' | 'playableDuration'>): void =>
    this.setStateSafely({ currentTime, playableDuration });

  private positionOf = (seconds: number): number =>
    this.props.duration > 0 ? Math.max(0, Math.min(seconds / this.props.duration, 1)) : 0;

  private seek = (position: number): void => {
    const { duration, seekTo, onEnd } = this.props;
    const currentTime = position * duration;
    this.setStateSafely({ draggedTo: undefined, currentTime });
    if (position >= 1) onEnd();
    else seekTo(currentTime);
  };

  private endSeek = (position: number): void => {
    this.seek(position);
    this.props.onSeekEnd();
  };

  override render() {
    const { liveDetail, duration, rate, isRateOpen, onSeekStart, toggleRate } = this.props;
    const { currentTime, playableDuration, draggedTo } = this.state;
    const rateWords = rate === 1 ? '倍速' : `${rate}倍`;
    const position = draggedTo ?? this.positionOf(currentTime);
    const text = `${formatTime(position * duration, duration)}/${formatTime(duration, duration)}`;
    return (
      <BottomShade>
        <GoodsButton room={liveDetail} />
        <View style={styles.column}>
          <ReplaySeekBar
            position={position}
            playable={this.positionOf(playableDuration)}
            text={text}
            onSeekStart={onSeekStart}
            onSeek={(to) => this.setStateSafely({ draggedTo: to })}
            onSeekEnd={this.endSeek}
            onStep={(step) => this.seek(this.positionOf(currentTime + step * KEY_STEP))}
          />
          <View style={styles.line}>
            <Text style={styles.time}>{text}</Text>
            <PressArea
              aria-label={`播放速度 ${rateWords}`}
              aria-expanded={isRateOpen}
              hitSlop={{ top: 4, bottom: 12 }}
              onPress={toggleRate}
              style={styles.rate}
            >
              <Text style={styles.rateText}>{rateWords}</Text>
            </PressArea>
          </View>
        </View>
      </BottomShade>
    );
  }
}

const styles = Theme.createStyle({
  column: { flex: 1, marginLeft: 4, marginRight: 8 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 8 },
  time: { fontSize: 12, lineHeight: 16, fontVariant: ['tabular-nums'], color: Theme.color_background },
  rate: {
    minWidth: 64,
    height: 24,
    borderWidth: 1,
    borderColor: Theme.alpha(Theme.color_background, 0.6),
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  rateText: { fontSize: 12, lineHeight: 16, fontWeight: '600', color: Theme.color_background },
});
