import type { ReactNode } from 'react';
import { Image, ImageBackground, Text, View, type ImageSourcePropType } from 'react-native';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import * as Theme from '../theme/Theme';
import bottom_vignette from '../vosk-img/bottom_vignette.png';
import icon_bofang from '../vosk-img/icon_bofang.png';
import icon_quanping from '../vosk-img/icon_quanping.png';
import icon_suoxiao from '../vosk-img/icon_suoxiao.png';
import icon_zanting from '../vosk-img/icon_zanting.png';
import { formatTime } from './formatTime';
import { SeekBar, type SeekBarProps } from './SeekBar';

/** Each disabled control leaves an empty space of the same size. */
export interface DisabledControls {
  disablePlayPause?: boolean;
  disableTimer?: boolean;
  disableSeekbar?: boolean;
  disableFullscreen?: boolean;
}

export interface ControlBarProps extends DisabledControls, Omit<SeekBarProps, 'text'> {
  paused: boolean;
  muted: boolean;
  isFullscreen: boolean;
  /** In seconds. */
  duration: number;
  onPlayPause: () => void;
  onMute: () => void;
  onFullscreen: () => void;
}

const SOUND = GLYPHS.soundOn;
const NO_SOUND = GLYPHS.soundOff;

const Control = ({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) => (
  <PressArea aria-label={label} onPress={onPress} style={styles.slot}>
    {children}
  </PressArea>
);

const Picture = ({ source }: { source: ImageSourcePropType }) => <Image source={source} style={styles.picture} />;

const Time = ({ children }: { children: string }) => <Text style={styles.time}>{children}</Text>;

/** Play, elapsed time, seek bar, total time, sound and full screen. */
export const ControlBar = (props: ControlBarProps) => {
  const { paused, muted, isFullscreen, progress, duration, color } = props;
  const { disablePlayPause, disableTimer, disableSeekbar, disableFullscreen } = props;
  const { onPlayPause, onMute, onFullscreen, onSeekStart, onSeek, onSeekEnd, onStep } = props;
  const [elapsed, total] = [formatTime(progress * duration, duration), formatTime(duration, duration)];
  const empty = <View style={styles.slot} />;

  return (
    <ImageBackground source={bottom_vignette} resizeMode="stretch" imageStyle={styles.shade} style={styles.bar}>
      {disablePlayPause ? (
        empty
      ) : (
        <Control label={paused ? '播放' : '暂停'} onPress={onPlayPause}>
          <Picture source={paused ? icon_bofang : icon_zanting} />
        </Control>
      )}
      {disableTimer ? empty : <Time>{elapsed}</Time>}
      {disableSeekbar ? (
        <View style={styles.noSeekBar} />
      ) : (
        <SeekBar text={`${elapsed} / ${total}`} {...{ progress, color, onSeekStart, onSeek, onSeekEnd, onStep }} />
      )}
      {disableTimer ? empty : <Time>{total}</Time>}
      <Control label={muted ? '打开声音' : '静音'} onPress={onMute}>
        <ZIcon type={muted ? NO_SOUND : SOUND} size={20} color={Theme.color_background} />
      </Control>
      {disableFullscreen ? (
        empty
      ) : (
        <Control label={isFullscreen ? '退出全屏' : '全屏'} onPress={onFullscreen}>
          <Picture source={isFullscreen ? icon_suoxiao : icon_quanping} />
        </Control>
      )}
    </ImageBackground>
  );
};

const styles = Theme.createStyle({
  bar: { flexDirection: 'row', alignItems: 'center', height: 48 },
  shade: { width: '100%', height: '100%' },
  slot: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  noSeekBar: { flex: 1, height: 44 },
  picture: { width: 20, height: 20 },
  time: {
    minWidth: 40,
    fontSize: 12,
    textAlign: 'center',
    color: Theme.color_background,
    fontVariant: ['tabular-nums'],
  },
});
