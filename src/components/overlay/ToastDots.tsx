import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import * as Theme from '../theme/Theme';
import { hasNativeDriver } from './motion';

const ROUND = 900;
const DOTS = [0, 1, 2];

/** Three dots that light up one after the other while something is loading. */
export const ToastDots = () => {
  const [round] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const turn = Animated.timing(round, {
      toValue: 3,
      duration: ROUND,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    });
    const loop = Animated.loop(turn);
    loop.start();
    return () => loop.stop();
  }, [round]);

  return (
    <View style={styles.row}>
      {DOTS.map((dot) => (
        <Animated.View key={dot} style={[styles.dot, { opacity: lightOf(round, dot) }]} />
      ))}
    </View>
  );
};

/** The opacity of a dot, which is highest when the cycle reaches it, also across the cycle's end. */
const lightOf = (round: Animated.Value, dot: number) => {
  const steps = [0, 1, 2, 3];
  const brightness = steps.map((step) => (step % 3 === dot ? 1 : 0.35));
  return round.interpolate({ inputRange: steps, outputRange: brightness });
};

const styles = Theme.createStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 32, marginBottom: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Theme.color_background },
});
