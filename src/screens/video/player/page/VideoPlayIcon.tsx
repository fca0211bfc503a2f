import { useEffect, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';
import icon_bofang_2 from '@/components/vosk-img/icon_bofang_2.png';

/** Springs in over a paused video, whose tap area lies behind it. */
export const VideoPlayIcon = ({ words }: { words?: string }) => {
  const [presence] = useState(() => new Animated.Value(isMotionReduced() ? 1 : 0));
  useEffect(() => {
    Animated.spring(presence, { toValue: 1, useNativeDriver: hasNativeDriver }).start();
  }, [presence]);
  const scale = presence.interpolate({ inputRange: [0, 1], outputRange: [2, 1] });
  return (
    <View pointerEvents="none" style={styles.place}>
      <Animated.Image source={icon_bofang_2} style={[styles.icon, { opacity: presence, transform: [{ scale }] }]} />
      {words && <Text style={styles.words}>{words}</Text>}
    </View>
  );
};

const styles = Theme.createStyle({
  place: { ...Theme.absoluteFillObject, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 75, height: 75, margin: 12.5 },
  words: {
    position: 'absolute',
    top: '50%',
    marginTop: 52,
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: 16,
    overflow: 'hidden',
    ...Theme.commonStyles.white_text,
    backgroundColor: Theme.mask_color,
  },
});
