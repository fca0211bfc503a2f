import { Animated } from 'react-native';
import { hidden } from '@/platform/hidden';
import * as Theme from '../theme/Theme';
import { ControlBar, type ControlBarProps } from './ControlBar';
import { ThinProgress } from './ThinProgress';
import type { VideoPlayerProps } from './VideoPlayerProps';

interface Props extends Omit<ControlBarProps, 'color'> {
  /** The player's own props. */
  options: VideoPlayerProps;
  isShown: boolean;
  /** 1 while the controls are shown. */
  presence: Animated.Value;
}

/** The controls slide this far out of the player. */
const SLIDE_DISTANCE = 100;

/** The control bar, the caller's controls at the top, and a thin progress line instead while they are hidden. */
export const PlayerControls = ({ options, isShown, presence, ...bar }: Props) => {
  const { disablePlayPause, disableTimer, disableSeekbar, disableFullscreen } = options;
  const area = (offset: number) => ({
    ...hidden(!isShown),
    pointerEvents: isShown ? ('box-none' as const) : ('none' as const),
    style: [
      styles.area,
      offset < 0 ? styles.top : styles.bottom,
      {
        opacity: presence,
        transform: [{ translateY: presence.interpolate({ inputRange: [0, 1], outputRange: [offset, 0] }) }],
      },
    ],
  });
  return (
    <>
      {options.topControls && <Animated.View {...area(-SLIDE_DISTANCE)}>{options.topControls}</Animated.View>}
      <Animated.View {...area(SLIDE_DISTANCE)}>
        <ControlBar
          {...bar}
          {...{ disablePlayPause, disableTimer, disableSeekbar, disableFullscreen }}
          color={options.seekColor}
        />
      </Animated.View>
      <ThinProgress
        progress={bar.progress}
        height={options.progressBarHeight}
        color={options.progressBarColor}
        opacity={Animated.subtract(1, presence)}
      />
    </>
  );
};

const styles = Theme.createStyle({
  area: { position: 'absolute', left: 0, right: 0 },
  top: { top: 0 },
  bottom: { bottom: 0 },
});
