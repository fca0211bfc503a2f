import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '../overlay/motion';
import * as Theme from '../theme/Theme';
import { PressArea } from './PressArea';

interface Props {
  isOn: boolean;
  /** Read out for the switch. */
  label: string;
  onChange: (isOn: boolean) => unknown;
}

const TRAVEL = 20;

/** A switch. Controlled: the caller updates `isOn`. */
export const Toggle = ({ isOn, label, onChange }: Props) => {
  const [position] = useState(() => new Animated.Value(isOn ? TRAVEL : 0));
  useEffect(() => {
    const slide = Animated.timing(position, {
      toValue: isOn ? TRAVEL : 0,
      duration: isMotionReduced() ? 0 : Theme.motion.fold,
      easing: Theme.motion.curve,
      useNativeDriver: hasNativeDriver,
    });
    slide.start();
    return () => slide.stop();
  }, [isOn, position]);
  return (
    <PressArea
      role="switch"
      aria-checked={isOn}
      aria-label={label}
      hitSlop={8}
      onPress={() => onChange(!isOn)}
      style={[styles.track, isOn && styles.on]}
    >
      <Animated.View style={[styles.knob, { transform: [{ translateX: position }] }]} />
    </PressArea>
  );
};

const styles = Theme.createStyle({
  track: {
    width: 48,
    height: 28,
    padding: 2,
    borderRadius: 14,
    backgroundColor: Theme.alpha(Theme.color_default_font, 0.45),
  },
  on: { backgroundColor: Theme.color_theme },
  knob: { width: 24, height: 24, borderRadius: 12, backgroundColor: Theme.color_background },
});
