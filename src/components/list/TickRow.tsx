import { useEffect, useState, type ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { hidden } from '@/platform/hidden';
import { CheckBox } from '../form/CheckBox';
import { hasNativeDriver, isMotionReduced } from '../overlay/motion';
import * as Theme from '../theme/Theme';

interface Props {
  /** Rows have check boxes while the list is being edited. */
  isEditing: boolean;
  isTicked: boolean;
  /** The row's content, for screen readers. */
  name: string;
  onTick: () => void;
  /** As wide as the row, with a margin of 16 inside, part of which the check box uses. */
  children: ReactNode;
}

/** How far the row moves to the side for the check box. */
const SHIFT = 32;
const TICK_WIDTH = 48;

/** A row of an editable list: while editing, a check box slides in before it. */
export const TickRow = ({ isEditing, isTicked, name, onTick, children }: Props) => {
  const [progress] = useState(() => new Animated.Value(isEditing ? 1 : 0));
  /** A disappearing check box stays rendered until its animation has ended. */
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
      {/* The row gets its new width at once, so that its texts wrap only once, and then slides to its position. */}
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
  // As high as the row, for a large touch area.
  tick: { position: 'absolute', top: 0, bottom: 0, left: 0, width: TICK_WIDTH, paddingLeft: 10, flexDirection: 'row' },
});
