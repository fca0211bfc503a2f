import { Image } from 'expo-image';
import { use, useRef, useState } from 'react';
import { Image as PlainImage, type ImageResizeMode } from 'react-native';
import { PlainImageContext } from '../capture/PlainImageContext';
import { hidesPlaceholder } from './hidesPlaceholder';
import { seenPictures } from './seenPictures';
import type { Picture as PictureType, PictureProps, PictureSize } from './types';
import { batchUpdate } from './batchUpdate';

export type * from './types';

/** Downloads a picture into the cache. False when that fails. */
export const prefetchPicture = (uri: string): Promise<boolean> => Image.prefetch(uri, 'disk');

const resizeModes: Record<PictureProps['fit'], ImageResizeMode> = {
  contain: 'contain',
  cover: 'cover',
  fill: 'stretch',
  none: 'none',
  'scale-down': 'center',
};

export const Picture = (({ source, width, height, fit, placeholderColor, fade = 0, label, onLoad, onFail }) => {
  const uri = typeof source === 'number' ? undefined : source.uri;
  const [, setShown] = useState<string>();
  const isSeen = !uri || seenPictures.has(uri);
  const loaded = useRef<PictureSize>(undefined);
  const reveal = (): void => {
    if (isSeen) return;
    seenPictures.add(uri);
    if (!placeholderColor || hidesPlaceholder(loaded.current, { uri, fit, width, height })) return;
    batchUpdate(() => setShown(uri));
  };
  const style = { width, height, backgroundColor: isSeen ? undefined : placeholderColor };
  if (use(PlainImageContext)) {
    return (
      <PlainImage
        source={source}
        resizeMode={resizeModes[fit]}
        fadeDuration={0}
        accessibilityLabel={label}
        onLoad={({ nativeEvent }) => {
          loaded.current = nativeEvent.source;
          reveal();
          onLoad?.(nativeEvent.source);
        }}
        onError={onFail}
        style={style}
      />
    );
  }
  return (
    <Image
      source={source}
      // Removes the old picture when a list reuses the row for other goods.
      recyclingKey={uri}
      contentFit={fit}
      transition={isSeen ? 0 : fade}
      cachePolicy="memory-disk"
      accessibilityLabel={label}
      onLoad={({ source: size }) => {
        loaded.current = size;
        onLoad?.(size);
      }}
      onDisplay={reveal}
      onError={onFail}
      style={style}
    />
  );
}) satisfies PictureType;
