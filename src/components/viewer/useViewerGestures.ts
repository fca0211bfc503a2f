import { useEffect, useState } from 'react';
import { Animated, PanResponder, type GestureResponderEvent } from 'react-native';
import { monotonicNow } from '@/platform/monotonicClock';
import { hasNativeDriver } from '../overlay/motion';
import * as Theme from '../theme/Theme';
import type { Transform } from './PictureView';
import {
  unzoomed,
  fitInto,
  clampToEdges,
  readFingers,
  zoomAt,
  type Fingers,
  type Point,
  type Size,
  type Zoom,
} from './zoom';

interface Options {
  window: Size;
  startIndex: number;
  count: number;
  onPageChange: (index: number) => void;
  onClose: () => void;
  onLongPress: (index: number) => void;
}

/** A shorter movement counts as a tap. */
const STILL = 6;
const DOUBLE_TAP = 250;
const LONG_PRESS = 600;
const DOUBLE_TAP_SCALE = 2.5;
/** The fraction of the width, and the speed, that change the page. */
const TURNING_SHARE = 0.25;
const TURNING_SPEED = 0.3;
/** The downward distance, and the speed, that close the viewer. */
const CLOSING_DISTANCE = 100;
const CLOSING_SPEED = 0.5;

/** The viewer's gestures: changing pages, zooming and moving a picture, and pulling it down to close. */
const createGestures = ({ window, startIndex, count, onPageChange: onTurn, onClose, onLongPress }: Options) => {
  const pagesX = new Animated.Value(-startIndex * window.width);
  const pullY = new Animated.Value(0);
  const transforms = new Map<number, Transform>();
  const sizes = new Map<number, Size>();
  let index = startIndex;
  let zoom: Zoom = unzoomed;
  let last: Fingers = readFingers([]);
  let axis: 'x' | 'y' | undefined;
  let distance = 0;
  let lastTap = 0;
  let tapTimer: ReturnType<typeof setTimeout> | undefined;
  let pressTimer: ReturnType<typeof setTimeout> | undefined;

  const transformOf = (page: number): Transform => {
    const cached = transforms.get(page);
    if (cached) return cached;
    const created = { scale: new Animated.Value(1), x: new Animated.Value(0), y: new Animated.Value(0) };
    transforms.set(page, created);
    return created;
  };

  const clamped = (): Zoom => clampToEdges(zoom, fitInto(sizes.get(index) ?? window, window), window);

  const slide = (value: Animated.Value, toValue: number): void =>
    Animated.timing(value, {
      toValue,
      duration: Theme.motion.sheetOut,
      easing: Theme.motion.curve,
      useNativeDriver: hasNativeDriver,
    }).start();

  const show = (set: (value: Animated.Value, to: number) => void): void => {
    const { scale, x, y } = clamped();
    const transform = transformOf(index);
    set(transform.scale, scale);
    set(transform.x, x);
    set(transform.y, y);
    set(pagesX, zoom.x - x - index * window.width);
    set(pullY, zoom.scale === 1 ? Math.max(zoom.y - y, 0) : 0);
  };

  const animateTo = (next: Zoom): void => {
    zoom = next.scale <= 1 ? unzoomed : next;
    zoom = clamped();
    show(slide);
  };

  const goToPage = (next: number): void => {
    const left = transformOf(index);
    slide(left.scale, 1);
    slide(left.x, 0);
    slide(left.y, 0);
    index = next;
    animateTo(unzoomed);
    onTurn(next);
  };

  /** A picture that isn't zoomed moves only horizontally or vertically, depending on how the movement begins. */
  const chooseAxis = (dx: number, dy: number): void => {
    if (zoom.scale === 1 && !axis && Math.hypot(dx, dy) > STILL) axis = Math.abs(dx) > Math.abs(dy) ? 'x' : 'y';
  };

  const fromMiddle = ({ x, y }: Point): Point => ({ x: x - window.width / 2, y: y - window.height / 2 });

  const move = (now: Fingers, dx: number, dy: number): void => {
    const before = last;
    last = now;
    distance = Math.max(distance, Math.hypot(dx, dy), now.count > 1 ? STILL + 1 : 0);
    if (distance > STILL) clearTimeout(pressTimer);
    if (now.count !== before.count) return;
    if (now.count > 1) {
      zoom = zoomAt(zoom, now.spread / Math.max(before.spread, 1), fromMiddle(now));
      axis = undefined;
    } else chooseAxis(dx, dy);
    if (now.count === 1 && zoom.scale === 1 && !axis) return;
    const isFree = zoom.scale !== 1;
    zoom = {
      scale: zoom.scale,
      x: zoom.x + (isFree || axis === 'x' ? now.x - before.x : 0),
      y: zoom.y + (isFree || axis === 'y' ? now.y - before.y : 0),
    };
    show((value, to) => value.setValue(to));
  };

  const tap = (place: Point): void => {
    clearTimeout(tapTimer);
    if (monotonicNow() - lastTap > DOUBLE_TAP) {
      lastTap = monotonicNow();
      tapTimer = setTimeout(onClose, DOUBLE_TAP);
      return;
    }
    lastTap = 0;
    animateTo(zoom.scale > 1 ? unzoomed : zoomAt(zoom, DOUBLE_TAP_SCALE, fromMiddle(place)));
  };

  const release = (vx: number, vy: number): void => {
    clearTimeout(pressTimer);
    const { x, y } = clamped();
    const [aside, down] = [zoom.x - x, zoom.y - y];
    const isTurning =
      Math.abs(aside) > window.width * TURNING_SHARE || (aside * vx > 0 && Math.abs(vx) > TURNING_SPEED);
    const next = aside < 0 ? index + 1 : index - 1;
    if (zoom.scale === 1 && (down > CLOSING_DISTANCE || (down > 0 && vy > CLOSING_SPEED))) onClose();
    else if (aside !== 0 && isTurning && next >= 0 && next < count) goToPage(next);
    else animateTo(zoom);
  };

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: ({ nativeEvent }) => {
      last = readFingers(nativeEvent.touches);
      axis = undefined;
      distance = 0;
      pressTimer = setTimeout(() => {
        distance = Infinity;
        onLongPress(index);
      }, LONG_PRESS);
    },
    onPanResponderMove: ({ nativeEvent }, { dx, dy }) => move(readFingers(nativeEvent.touches), dx, dy),
    onPanResponderRelease: ({ nativeEvent }: GestureResponderEvent, { vx, vy }) => {
      if (distance > STILL) release(vx, vy);
      else {
        clearTimeout(pressTimer);
        tap({ x: nativeEvent.pageX, y: nativeEvent.pageY });
      }
    },
    onPanResponderTerminate: () => release(0, 0),
  });

  return {
    panHandlers,
    strip: pagesX,
    drop: pullY,
    transformOf,
    setSize: (page: number, size: Size): void => void sizes.set(page, size),
    stop(): void {
      clearTimeout(tapTimer);
      clearTimeout(pressTimer);
    },
  };
};

/** Later changes of the options are ignored. */
export const useViewerGestures = (options: Options) => {
  const [gestures] = useState(() => createGestures(options));
  useEffect(() => gestures.stop, [gestures]);
  return gestures;
};
