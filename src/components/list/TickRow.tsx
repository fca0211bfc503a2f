import { useEffect, useState, type ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { hidden } from '../../platform/hidden';
import { CheckBox } from '../form/CheckBox';
import { hasNativeDriver, isMotionReduced } from '../overlay/motion';
import * as Theme from '../theme/Theme';

interface Props {
  /** Rows have their ticks while the list is being edited. */
  isEditing: boolean;
  isTicked: boolean;
  /** What the row shows, for those who can't see it. */
  name: string;
  onTick: () => void;
  /** As wide as its place allows and with a margin of 16 inside, part of which the tick takes. */
  children: ReactNode;
}

/** How far the row moves aside for the tick. */
const SHIFT = 32;
const TICK_WIDTH = 48;

/** A row of a list that can be edited: then a tick slides in before it. */
export const TickRow = ({ isEditing, isTicked, name, onTick, children }: Props) => {
  const [progress] = useState(() => new Animated.Value(isEditing ? 1 : 0));
  /** A tick that leaves is seen until it is away. */
  const [isAway, setAway] = useState(!isEditing);
  useEffect(() => {
    const slide = Animated.timing(progress, {
      toValue: isEditing ? 1 : 0,
      duration: isMotionReduced() ? 0 : Theme.motion.fold,
      easing: Theme.motion.curve,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    });
    slide.start(({ finished }) => finished && setAway(!isEditing));
    return () => slide.stop();
  }, [isEditing, progress]);

  const from = (start: number, end: number) => [
    { translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [start, end] }) },
  ];
  return (
    <View style={styles.row}>
      {/* The row gets its new width at once, so that its texts wrap once, and then slides to its place. */}
      <Animated.View style={[isEditing && styles.aside, { transform: isEditing ? from(-SHIFT, 0) : from(0, SHIFT) }]}>
        {children}
      </Animated.View>
      {(isEditing || !isAway) && (
        <Animated.View
          {...hidden(!isEditing)}
          style={[styles.tick, { opacity: progress, transform: from(-TICK_WIDTH, 0) }]}
        >
          <CheckBox
            checked={isTicked}
            disabled={!isEditing}
            aria-label={`选择${name}`}
            hitSlop={{ left: 10, right: 6 }}
            onChange={onTick}
          />
        </Animated.View>
      )}
    </View>
  );
};

const styles = Theme.createStyle({
  row: { overflow: 'hidden', backgroundColor: Theme.color_background },
  aside: { marginLeft: SHIFT },
  // As high as the row, so that a thumb can't miss it.
  tick: { position: 'absolute', top: 0, bottom: 0, left: 0, width: TICK_WIDTH, paddingLeft: 10, flexDirection: 'row' },
});
