import { memo } from 'react';
import { View } from 'react-native';
import * as Theme from '../theme/Theme';

const STEPS = 14;

/** Fades a scrolling row out at the edge. */
export const EdgeFade = memo(function EdgeFade() {
  return (
    <View style={styles.fade}>
      {Array.from({ length: STEPS }, (_, step) => (
        <View key={step} style={[styles.step, { opacity: (step + 1) / (STEPS + 1) }]} />
      ))}
    </View>
  );
});

const styles = Theme.createStyle({
  fade: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 4,
    width: 2 * STEPS,
    flexDirection: 'row',
    pointerEvents: 'none',
  },
  step: { width: 2, height: '100%', backgroundColor: Theme.color_background },
});
