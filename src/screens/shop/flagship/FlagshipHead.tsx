import { useMemo, type ReactNode } from 'react';
import { Animated, View } from 'react-native';
import * as Theme from '../../../components/theme/Theme';
import flagship_banner from '../../../components/vosk-img/flagship_banner.png';
import { BAR, BAR_TOP, CHIPS, MoveY, TOP_ROW } from './sizes';

interface Props {
  scrollY: Animated.Value;
  bar: ReactNode;
  /** Goes on behind the bar. */
  chips?: ReactNode;
}

const FADE = 100;

/** Floats over a list of the hub: the banner goes away with the first rows, the filter bar stays below the header. */
export const FlagshipHead = ({ scrollY, bar, chips }: Props) => {
  const { up, chipsUp, opacity } = useMemo(() => {
    const upBy = (most: number) =>
      scrollY.interpolate({ inputRange: [0, most], outputRange: [0, -most], extrapolate: 'clamp' });
    return {
      up: upBy(MoveY),
      chipsUp: upBy(MoveY + CHIPS),
      opacity: scrollY.interpolate({ inputRange: [0, FADE], outputRange: [0, 1], extrapolate: 'clamp' }),
    };
  }, [scrollY]);
  return (
    <View pointerEvents="box-none" style={styles.head}>
      {chips && <Animated.View style={[styles.chips, { transform: [{ translateY: chipsUp }] }]}>{chips}</Animated.View>}
      <Animated.View pointerEvents="box-none" style={[styles.sheet, { transform: [{ translateY: up }] }]}>
        <Animated.Image source={flagship_banner} resizeMode="cover" style={styles.banner} />
        <View style={styles.bar}>{bar}</View>
      </Animated.View>
      <Animated.View pointerEvents="none" style={[styles.top, { opacity }]} />
    </View>
  );
};

const RED = '#B71A2F';

const styles = Theme.createStyle({
  head: { position: 'absolute', top: 0, left: 0, right: 0 },
  sheet: { height: BAR_TOP + BAR, overflow: 'hidden' },
  banner: { position: 'absolute', top: 0, left: 0, width: '100%', height: BAR_TOP + BAR },
  bar: { position: 'absolute', top: BAR_TOP, left: 0, right: 0, height: BAR },
  chips: {
    position: 'absolute',
    top: BAR_TOP + BAR,
    left: 0,
    right: 0,
    height: CHIPS,
    justifyContent: 'center',
    backgroundColor: RED,
  },
  top: { position: 'absolute', top: 0, left: 0, right: 0, height: TOP_ROW, backgroundColor: RED },
});
