import { useMemo, useState } from 'react';
import { Animated, Image, PanResponder, Text, View } from 'react-native';
import { PressArea } from '../form/PressArea';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { sliderKeys } from '../form/sliderKeys';
import * as Theme from '../theme/Theme';
import fill from '../vosk-img/slider_fill.png';
import key from '../vosk-img/slider_key.png';
import tick from '../vosk-img/slider_tick.png';

interface Props {
  onPass: () => void;
  onClose: () => void;
}

const TRACK = 248;
const THUMB = 40;
const END = TRACK - THUMB;
/** Distance that an arrow key moves the slider. */
const KEY_STEP = END / 8;

const clamp = (distance: number): number => Math.round(Math.min(Math.max(distance, 0), END));

/** A slider that has to be dragged to its end. */
export const SlideVerify = ({ onPass, onClose }: Props) => {
  const [position] = useState(() => new Animated.Value(0));
  const [hasPassed, setHasPassed] = useState(false);

  const { panHandlers, keys } = useMemo(() => {
    let reached = 0;
    const pass = (): void => {
      setHasPassed(true);
      onPass();
    };
    const release = (distance: number): void => {
      reached = 0;
      if (clamp(distance) === END) pass();
      else Animated.timing(position, { toValue: 0, duration: Theme.motion.fold, useNativeDriver: false }).start();
    };
    const pan = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_event, { dx }) => position.setValue(clamp(dx)),
      onPanResponderRelease: (_event, { dx }) => release(dx),
      onPanResponderTerminate: () => release(0),
    });
    const stepOn = (step: 1 | -1): void => {
      reached = clamp(reached + step * KEY_STEP);
      position.setValue(reached);
      if (reached === END) pass();
    };
    return { panHandlers: pan.panHandlers, keys: sliderKeys(stepOn) };
  }, [position, onPass]);

  return (
    <View style={styles.panel}>
      <PressArea aria-label="关闭" onPress={onClose} style={styles.close}>
        <ZIcon type={GLYPHS.close} size={16} color={Theme.color_secondary} />
      </PressArea>
      <Text style={styles.title}>向右滑动滑块验证</Text>
      <View style={styles.track}>
        <View style={styles.arrows}>
          <ZIcon type={GLYPHS.right} size={14} color={Theme.color_default_font} />
          <ZIcon type={GLYPHS.right} size={14} color={Theme.color_default_font} />
        </View>
        <Animated.View style={[styles.fill, { transform: [{ translateX: Animated.subtract(position, END) }] }]}>
          <Image source={fill} style={styles.fillPicture} />
        </Animated.View>
        <Animated.View
          {...panHandlers}
          accessible
          tabIndex={0}
          {...keys}
          accessibilityRole="adjustable"
          accessibilityLabel="滑块，滑到最右端"
          accessibilityActions={[{ name: 'increment' }]}
          onAccessibilityAction={onPass}
          style={[styles.thumb, { transform: [{ translateX: position }] }]}
        >
          <Image source={hasPassed ? tick : key} style={styles.thumbPicture} />
        </Animated.View>
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  panel: {
    width: 280,
    alignItems: 'center',
    paddingTop: 24,
    paddingBottom: 28,
    borderRadius: 12,
    backgroundColor: Theme.color_background,
    ...Theme.depth.overlay,
  },
  close: {
    position: 'absolute',
    right: 0,
    top: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { ...Theme.commonStyles.top_view_title_bold, marginBottom: 24 },
  track: {
    width: TRACK,
    height: 40,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: Theme.color_background_gray,
    userSelect: 'none',
  },
  arrows: { alignSelf: 'center', flexDirection: 'row' },
  fill: { position: 'absolute', left: 0, top: 0 },
  fillPicture: { width: END, height: 40 },
  thumb: { position: 'absolute', left: 0, top: 1, cursor: 'pointer' },
  thumbPicture: { width: THUMB, height: 38 },
});
