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
import { indexAt, ITEM_HEIGHT, snapOffset } from './wheelOffsets';

interface Props {
  labels: readonly string[];
  startIndex: number;
  height: number;
  isVibrating: boolean;
  onChange: (index: number) => void;
}

/** Milliseconds without movement after which a wheel snaps to an item. */
const SNAP_DELAY = 200;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Tracks the scrolling, and snaps to an item when it ends. */
const createWheelScroll = ({ labels, startIndex, isVibrating, onChange }: Props) => {
  let list: ScrollView | null = null;
  let y = startIndex * ITEM_HEIGHT;
  let index = startIndex;
  let isDragging = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stop = (): void => clearTimeout(timer);
  const goTo = (place: number, animated: boolean): void => list?.scrollTo({ y: place, animated });
  const snap = (animated: boolean): void => {
    const snapped = snapOffset(y);
    if (snapped !== y) goTo(snapped, animated);
  };
  const snapWhenStill = (): void => {
    stop();
    timer = setTimeout(() => snap(true), SNAP_DELAY);
  };

  return {
    stop,
    offset: new Animated.Value(y),
    setList: (view: ScrollView | null): void => {
      list = view;
    },
    turnTo: (item: number): void => goTo(item * ITEM_HEIGHT, true),
    /** Scrolling only works once the content has its size. */
    onContentSizeChange: (): void => goTo(index * ITEM_HEIGHT, false),
    onScroll({ nativeEvent }: ScrollEvent): void {
      y = nativeEvent.contentOffset.y;
      if (!isDragging) snapWhenStill();
      const next = indexAt(y, labels.length);
      if (next === index) return;
      index = next;
      if (isVibrating) Vibration.vibrate(1);
      onChange(index);
    },
    onScrollBeginDrag(): void {
      isDragging = true;
      stop();
    },
    onScrollEndDrag(): void {
      isDragging = false;
      snapWhenStill();
    },
    onMomentumScrollEnd(): void {
      stop();
      snap(false);
    },
  };
};

/** A scrolling column of values; the one in the middle band is selected. */
export const Wheel = (props: Props) => {
  const { labels, startIndex, height } = props;
  const onChange = useStableHandler(props.onChange);
  const [wheelScroll] = useState(() => createWheelScroll({ ...props, onChange }));
  const { offset, stop, setList, turnTo, onScroll, ...handlers } = wheelScroll;
  const spacer = { height: (height - ITEM_HEIGHT) / 2 };
  useEffect(() => stop, [stop]);

  return (
    <View style={{ height }}>
      <Animated.ScrollView
        {...handlers}
        ref={setList}
        // A single tab stop, whose arrow keys turn the wheel: focusing an item would scroll to it.
        tabIndex={0}
        role="group"
        aria-label="选项"
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={40}
        contentOffset={{ x: 0, y: startIndex * ITEM_HEIGHT }}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: hasNativeDriver,
          listener: onScroll,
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

/** Items become smaller and paler with their distance from the band. */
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
  label: { fontSize: Theme.smallerIfEnlarged(18), color: Theme.color_base_, textAlign: 'center' },
  line: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: '#EEEEEE' },
});
