import { Fragment, useEffect, useMemo, useRef, useState, type ReactElement } from 'react';
import { Animated, Easing, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { AutoSizeMode, ImageExtra } from '../image/ImageExtra';
import type { ImageExtraSource } from '../image/imageSources';
import { SwiperDot } from '../indicator/SwiperDot';
import * as Theme from '../theme/Theme';
import { Swiper } from './Swiper';

interface Props {
  images?: readonly ImageExtraSource[];
  isAutoplay?: boolean;
  /** Expected size of the first picture. */
  initialSize?: { width: number; height: number };
  /** Dots that show the current page. */
  dot?: boolean;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
  /** The pictures' content, for screen readers. */
  label?: string;
  onPress?: (index: number) => void;
}

const TURN = 3000;
const GROWTH = 300;

interface SizedProps {
  /** The height until the picture has loaded. */
  height?: number;
  onLayout: (event: LayoutChangeEvent) => void;
  children: (onLoadEnd: (isLoaded: boolean) => void) => ReactElement;
}

/** As high as its picture, not as the row of pages. */
const Sized = ({ height, onLayout, children }: SizedProps) => {
  const [isThere, setLoaded] = useState(height === undefined);
  return (
    <View onLayout={onLayout} style={!isThere && { height, overflow: 'hidden' }}>
      {children(setLoaded)}
    </View>
  );
};

/** Pictures with different aspect ratios, each shown completely: the height adapts to the visible one. */
export const AutoHeightSwiper = (props: Props) => {
  const { images = [], isAutoplay = true, initialSize, dot = true, style, imageStyle, label, onPress } = props;
  const [width, setWidth] = useState(initialSize?.width ?? Theme.SCREEN_WIDTH);
  const [page, setPage] = useState(0);
  const [heights, setHeights] = useState<Readonly<Record<number, number>>>({});
  const [height] = useState(() => new Animated.Value(initialSize?.height ?? 1));
  const press = useRef(onPress);
  useEffect(() => void (press.current = onPress));

  const shown = heights[page];
  useEffect(() => {
    if (!shown) return undefined;
    const growth = Animated.timing(height, {
      toValue: shown,
      duration: GROWTH,
      easing: Easing.linear,
      useNativeDriver: false,
      isInteraction: false,
    });
    growth.start();
    return () => growth.stop();
  }, [height, shown]);

  const isPressable = Boolean(onPress);
  const pages = useMemo(() => {
    const measure =
      (index: number) =>
      ({ nativeEvent: { layout } }: LayoutChangeEvent): void =>
        setHeights((previous) =>
          previous[index] === layout.height ? previous : { ...previous, [index]: layout.height },
        );
    return images.map((source, index) => (
      <Sized key={index} height={initialSize?.height} onLayout={measure(index)}>
        {(onLoadEnd) => (
          <ImageExtra
            useOriginal
            source={source}
            label={label}
            autoSizeMode={AutoSizeMode.height}
            onLoadEnd={onLoadEnd}
            onPress={isPressable ? () => press.current?.(index) : undefined}
            style={[{ width }, imageStyle]}
          />
        )}
      </Sized>
    ));
  }, [images, imageStyle, isPressable, label, initialSize?.height, width]);

  if (images.length === 0) return null;
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
      style={[styles.frame, { height }, style]}
    >
      <Swiper
        pages={pages}
        width={width}
        isLooping
        autoPlay={isAutoplay ? TURN : undefined}
        label={isPressable ? undefined : (label ?? '图片')}
        onPageChange={setPage}
      />
      {dot && images.length > 1 && (
        <View style={styles.dots}>
          {images.map((_, index) => (
            <Fragment key={index}>{index === page ? SwiperDot.active : SwiperDot.common}</Fragment>
          ))}
        </View>
      )}
    </Animated.View>
  );
};

const styles = Theme.createStyle({
  frame: { overflow: 'hidden' },
  dots: { position: 'absolute', left: 0, right: 0, bottom: 8, flexDirection: 'row', justifyContent: 'center' },
});
