import { useEffect, useState } from 'react';
import {
  Animated,
  Text,
  Vibration,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import { PressArea } from '../form/PressArea';
import { useStableHandler } from '../form/useStableHandler';
import * as Theme from '../theme/Theme';
import { hasNativeDriver } from './motion';
import { indexAt, ITEM_HEIGHT, restingOffset } from './wheelPlaces';

interface Props {
  labels: readonly string[];
  startIndex: number;
  height: number;
  isVibrating: boolean;
  onChange: (index: number) => void;
}

/** How long a wheel must stand still before it moves into place. */
const STILL = 200;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Follows the turning and brings it to rest with one item in the band. */
const createTurning = ({ labels, startIndex, isVibrating, onChange }: Props) => {
  let list: ScrollView | null = null;
  let y = startIndex * ITEM_HEIGHT;
  let index = startIndex;
  let isHeld = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stop = (): void => clearTimeout(timer);
  const goTo = (place: number, animated: boolean): void => list?.scrollTo({ y: place, animated });
  const comeToRest = (animated: boolean): void => {
    const rest = restingOffset(y);
    if (rest !== y) goTo(rest, animated);
  };
  const waitForRest = (): void => {
    stop();
    timer = setTimeout(() => comeToRest(true), STILL);
  };

  return {
    stop,
    offset: new Animated.Value(y),
    keepList: (view: ScrollView | null): void => {
      list = view;
    },
    turnTo: (item: number): void => goTo(item * ITEM_HEIGHT, true),
    /** The content must be there before it can be scrolled. */
    onContentSizeChange: (): void => goTo(index * ITEM_HEIGHT, false),
    follow({ nativeEvent }: ScrollEvent): void {
      y = nativeEvent.contentOffset.y;
      if (!isHeld) waitForRest();
      const next = indexAt(y, labels.length);
      if (next === index) return;
      index = next;
      if (isVibrating) Vibration.vibrate(1);
      onChange(index);
    },
    onScrollBeginDrag(): void {
      isHeld = true;
      stop();
    },
    onScrollEndDrag(): void {
      isHeld = false;
      waitForRest();
    },
    onMomentumScrollEnd(): void {
      stop();
      comeToRest(false);
    },
  };
};

/** A column of values that turns under the finger; the one in the middle band is chosen. */
export const Wheel = (props: Props) => {
  const { labels, startIndex, height } = props;
  const onChange = useStableHandler(props.onChange);
  const [turning] = useState(() => createTurning({ ...props, onChange }));
  const { offset, stop, keepList, turnTo, follow, ...handlers } = turning;
  const spacer = { height: (height - ITEM_HEIGHT) / 2 };
  useEffect(() => stop, [stop]);

  return (
    <View style={{ height }}>
      <Animated.ScrollView
        {...handlers}
        ref={keepList}
        // One stop for the keyboard, whose arrows turn the wheel: focusing an item would turn it unasked.
        tabIndex={0}
        role="group"
        aria-label="选项"
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={40}
        contentOffset={{ x: 0, y: startIndex * ITEM_HEIGHT }}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: hasNativeDriver,
          listener: follow,
        })}
      >
        <View style={spacer} />
        {labels.map((label, index) => (
          <PressArea key={`${index} ${label}`} tabIndex={-1} style={styles.item} onPress={() => turnTo(index)}>
            <Animated.View style={[styles.shown, appearanceOf(offset, index)]}>
              <Text style={styles.label} numberOfLines={1}>
                {label}
              </Text>
            </Animated.View>
          </PressArea>
        ))}
        <View style={spacer} />
      </Animated.ScrollView>
      <View style={[styles.line, { top: spacer.height }]} pointerEvents="none" />
      <View style={[styles.line, { top: spacer.height + ITEM_HEIGHT }]} pointerEvents="none" />
    </View>
  );
};

/** Smaller and paler with the distance from the band. */
const appearanceOf = (offset: Animated.Value, index: number) => {
  const fallTo = (distance: number) =>
    offset.interpolate({
      inputRange: [index - distance, index, index + distance].map((place) => place * ITEM_HEIGHT),
      outputRange: [0, 1, 0],
      extrapolate: 'clamp',
    });
  return { opacity: fallTo(5), transform: [{ scale: fallTo(12) }] };
};

const styles = Theme.createStyle({
  item: {
    height: ITEM_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
  },
  shown: { maxWidth: '100%' },
  label: { fontSize: Theme.fitted(18), color: Theme.color_base_, textAlign: 'center' },
  line: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: '#EEEEEE' },
});
