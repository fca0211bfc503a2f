import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { PressArea } from '../../components/form/PressArea';
import { hasNativeDriver } from '../../components/overlay/motion';
import * as Theme from '../../components/theme/Theme';

interface Props {
  /** Read out for the switch. */
  label: string;
  value: boolean;
  onChange: (value: boolean) => unknown;
}

const TRAVEL = 20;

/** On or off. It shows what it is given and leaves the change to the caller. */
export const SettingSwitch = ({ label, value, onChange }: Props) => {
  const [place] = useState(() => new Animated.Value(value ? TRAVEL : 0));
  useEffect(() => {
    const motion = { duration: 200, easing: Theme.motion.curve, useNativeDriver: hasNativeDriver };
    Animated.timing(place, { toValue: value ? TRAVEL : 0, ...motion }).start();
  }, [place, value]);
  return (
    <PressArea
      role="switch"
      aria-label={label}
      aria-checked={value}
      hitSlop={8}
      onPress={() => onChange(!value)}
      style={[styles.track, value && styles.on]}
    >
      <Animated.View style={[styles.thumb, { transform: [{ translateX: place }] }]} />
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
  thumb: { width: 24, height: 24, borderRadius: 12, backgroundColor: Theme.color_background },
});
