import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Text } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';

interface Props {
  text: string;
  color: string;
  onEnd: () => void;
}

const ITEM_ANIMATED_DURATON = 400;
const ITEM_ANIMATED_TARGET_VALUE = 16;
const VISIBLE_TIME = 3000;

/** Slides in from the left edge once it is known how wide it is. */
export const LiveVisitorItem = ({ text, color, onEnd }: Props) => {
  const [width, setWidth] = useState<number>();
  const [offset] = useState(() => new Animated.Value(0));
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    if (width === undefined) return undefined;
    offset.setValue(isMotionReduced() ? ITEM_ANIMATED_TARGET_VALUE : -width);
    const slide = Animated.timing(offset, {
      toValue: ITEM_ANIMATED_TARGET_VALUE,
      duration: ITEM_ANIMATED_DURATON,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    });
    slide.start();
    const timer = setTimeout(() => end(), ITEM_ANIMATED_DURATON + VISIBLE_TIME);
    return () => {
      slide.stop();
      clearTimeout(timer);
    };
  }, [width, offset]);

  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setWidth((known) => known ?? nativeEvent.layout.width)}
      style={[
        styles.item,
        { backgroundColor: Theme.alpha(color, 0.8), transform: [{ translateX: offset }] },
        width === undefined && styles.unseen,
      ]}
    >
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
    </Animated.View>
  );
};

const styles = Theme.createStyle({
  item: {
    maxWidth: 0.7 * Theme.SCREEN_WIDTH,
    height: 25,
    paddingHorizontal: 12,
    borderRadius: 12.5,
    justifyContent: 'center',
  },
  unseen: { opacity: 0 },
  text: { fontSize: 12, lineHeight: 17, fontWeight: '600', color: Theme.color_background },
});
