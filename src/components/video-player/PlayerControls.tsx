import { Animated } from 'react-native';
import { hidden } from '../../platform/hidden';
import * as Theme from '../theme/Theme';
import { ControlBar, type ControlBarProps } from './ControlBar';
import { ThinProgress } from './ThinProgress';
import type { VideoPlayerProps } from './VideoPlayerProps';

interface Props extends Omit<ControlBarProps, 'color'> {
  /** What the player's caller wants of the controls. */
  wishes: VideoPlayerProps;
  isShown: boolean;
  /** 1 while the controls are shown. */
  presence: Animated.Value;
}

/** The controls slide this far out of the player. */
const WAY = 100;

/** The bar, what the caller puts at the top, and in place of both a thin line while they are hidden. */
export const PlayerControls = ({ wishes, isShown, presence, ...bar }: Props) => {
  const { disablePlayPause, disableTimer, disableSeekbar, disableFullscreen } = wishes;
  const area = (way: number) => ({
    ...hidden(!isShown),
    pointerEvents: isShown ? ('box-none' as const) : ('none' as const),
    style: [
      styles.area,
      way < 0 ? styles.top : styles.bottom,
      {
        opacity: presence,
        transform: [{ translateY: presence.interpolate({ inputRange: [0, 1], outputRange: [way, 0] }) }],
      },
    ],
  });
  return (
    <>
      {wishes.topControls && <Animated.View {...area(-WAY)}>{wishes.topControls}</Animated.View>}
      <Animated.View {...area(WAY)}>
        <ControlBar
          {...bar}
          {...{ disablePlayPause, disableTimer, disableSeekbar, disableFullscreen }}
          color={wishes.seekColor}
        />
      </Animated.View>
      <ThinProgress
        place={bar.place}
        height={wishes.progressBarHeight}
        color={wishes.progressBarColor}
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
