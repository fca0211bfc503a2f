import { useState, type ReactNode } from 'react';
import { Animated, Text, View } from 'react-native';
import * as Theme from '../theme/Theme';
import { PictureView } from './PictureView';
import { useViewerGestures } from './useViewerGestures';

export interface ImageViewerOptions {
  imageUrls: readonly { url: string; props?: object }[];
  /** The first picture shown, counted from 0. */
  index?: number;
  /** Replaces "1/9"; `current` counts from 1. */
  renderIndicator?: (current: number, count: number) => ReactNode;
  /** Shown below the picture. */
  renderFooter?: (index: number) => ReactNode;
  onChange?: (index: number) => void;
}

interface Props extends ImageViewerOptions {
  onLongPress?: (url: string) => void;
  /** Called after a tap or a downward pull. */
  onClose: () => void;
}

const pageCounter = (current: number, count: number): ReactNode =>
  count > 1 && <Text style={styles.indicator}>{`${current}/${count}`}</Text>;

/** Full-screen pictures with paging and zooming. */
export const ViewerPages = (props: Props) => {
  const { imageUrls, index: startIndex = 0, onLongPress, onClose, renderIndicator = pageCounter, renderFooter } = props;
  const [index, setIndex] = useState(startIndex);
  const window = { width: Theme.SCREEN_WIDTH, height: Theme.SCREEN_HEIGHT };
  const {
    panHandlers,
    strip: pagesX,
    drop: pullY,
    transformOf,
    setSize,
  } = useViewerGestures({
    window,
    startIndex,
    count: imageUrls.length,
    onPageChange: (next) => {
      setIndex(next);
      props.onChange?.(next);
    },
    onClose,
    onLongPress: (page) => onLongPress?.(imageUrls[page]?.url ?? ''),
  });
  const shade = pullY.interpolate({ inputRange: [0, window.height / 2], outputRange: [1, 0], extrapolate: 'clamp' });

  return (
    <View style={[Theme.absoluteFillObject, styles.layer]} {...panHandlers}>
      <Animated.View style={[Theme.absoluteFillObject, styles.backdrop, { opacity: shade }]} />
      <Animated.View style={{ transform: [{ translateX: pagesX }, { translateY: pullY }] }}>
        {imageUrls.map(({ url }, page) =>
          Math.abs(page - index) > 1 ? null : (
            <View key={`${page} ${url}`} style={[styles.page, { left: page * window.width }]}>
              <PictureView
                url={url}
                window={window}
                transform={transformOf(page)}
                onSize={(size) => setSize(page, size)}
              />
            </View>
          ),
        )}
      </Animated.View>
      <View style={styles.top} pointerEvents="none">
        {renderIndicator(index + 1, imageUrls.length)}
      </View>
      <View style={styles.bottom} pointerEvents="box-none">
        {renderFooter?.(index)}
      </View>
    </View>
  );
};

const styles = Theme.createStyle({
  // In the browser, pinching would otherwise zoom the whole page.
  layer: { overflow: 'hidden', ...({ touchAction: 'none' } as object) },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  page: { position: 'absolute', top: 0 },
  top: { position: 'absolute', top: Theme.TOP_OFFSET + 12, left: 0, right: 0, alignItems: 'center' },
  bottom: { position: 'absolute', bottom: Theme.IPHONE_X_LANDSCOPE, left: 0, right: 0 },
  indicator: {
    paddingHorizontal: 12,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Theme.alpha(Theme.color_theme_darker, 0.5),
    fontSize: 14,
    lineHeight: 24,
    color: Theme.color_background,
  },
});
