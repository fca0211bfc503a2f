import { useEffect, useRef } from 'react';
import { ActivityIndicator, Animated } from 'react-native';
import { Lottie, type LottiePlayer } from '@/platform/lottie';
import LoadingMain from '../lottie/LoadingMain.json';
import * as Theme from '../theme/Theme';

interface RefreshIndicatorProps {
  top: Animated.Value;
  /** Scale and opacity of the indicator. */
  scale: Animated.Value;
  diameter: number;
  /** The progress of the animation, which follows the drag. */
  progress: number;
  isPlaying: boolean;
  speed: number;
}

/** The indicator has a shadow from this diameter on. */
const SHADOW_FROM = 5;

/** The round indicator that appears above a list while it is pulled or refreshed. */
export function RefreshIndicator({ top, scale, diameter, progress, isPlaying, speed }: RefreshIndicatorProps) {
  const player = useRef<LottiePlayer>(null);
  useEffect(() => {
    if (isPlaying) player.current?.play();
  }, [isPlaying]);

  const size = { width: diameter, height: diameter };
  return (
    <Animated.View
      role="progressbar"
      aria-label="刷新中"
      aria-hidden={!isPlaying}
      style={[
        styles.circle,
        size,
        { marginLeft: -diameter / 2, borderRadius: diameter, opacity: scale },
        { transform: [{ translateY: top }, { scale }] },
        diameter > SHADOW_FROM && styles.shadow,
      ]}
    >
      {diameter > 0 && (
        <Lottie
          ref={player}
          source={LoadingMain}
          isLooping
          progress={progress}
          speed={speed}
          placeholder={<ActivityIndicator color={Theme.color_theme} />}
          style={size}
        />
      )}
    </Animated.View>
  );
}

const styles = Theme.createStyle({
  circle: {
    position: 'absolute',
    top: 0,
    left: '50%',
    zIndex: 100,
    overflow: 'hidden',
    pointerEvents: 'none',
    backgroundColor: Theme.color_background,
  },
  shadow: { boxShadow: '0 0 2px #BBBBBB', elevation: 100 },
});
