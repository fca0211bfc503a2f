import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { animateTo } from '../overlay/motion';
import * as Theme from '../theme/Theme';
import { PressArea } from './PressArea';

interface Props {
  isOn: boolean;
  /** Read out for the switch. */
  label: string;
  onChange: (isOn: boolean) => unknown;
  style?: StyleProp<ViewStyle>;
}

/** A switch that slides between off and on. */
export const Toggle = ({ isOn, label, onChange, style }: Props) => {
  const [place] = useState(() => new Animated.Value(isOn ? 1 : 0));
  useEffect(() => {
    const slide = animateTo(place, isOn ? 1 : 0);
    slide.start();
    return () => slide.stop();
  }, [isOn, place]);
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, 18] });
  return (
    <PressArea
      role="switch"
      aria-checked={isOn}
      aria-label={label}
      hitSlop={10}
      onPress={() => onChange(!isOn)}
      style={[styles.track, isOn && styles.on, style]}
    >
      <Animated.View style={[styles.knob, { transform: [{ translateX }] }]} />
    </PressArea>
  );
};

const styles = Theme.createStyle({
  track: {
    width: 44,
    height: 26,
    justifyContent: 'center',
    paddingHorizontal: 2,
    borderRadius: 13,
    backgroundColor: Theme.alpha(Theme.color_default_font, 0.45),
  },
  on: { backgroundColor: Theme.color_theme },
  knob: { width: 22, height: 22, borderRadius: 11, backgroundColor: Theme.color_background },
});
