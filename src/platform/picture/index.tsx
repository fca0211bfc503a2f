import { Image } from 'expo-image';
import { useState } from 'react';
import { seenPictures } from './seenPictures';
import type { Picture as PictureType } from './types';

export type * from './types';

/** Brings a picture to the phone for later. False when it can't be had. */
export const prefetchPicture = (uri: string): Promise<boolean> => Image.prefetch(uri, 'disk');

export const Picture = (({ source, width, height, fit, ground, fade = 0, label, onLoad, onFail }) => {
  const uri = typeof source === 'number' ? undefined : source.uri;
  const [, setShown] = useState<string>();
  const isSeen = !uri || seenPictures.has(uri);
  return (
    <Image
      source={source}
      // Takes the old picture away when a list gives the row to other goods.
      recyclingKey={uri}
      contentFit={fit}
      transition={isSeen ? 0 : fade}
      cachePolicy="memory-disk"
      accessibilityLabel={label}
      onLoad={(event) => onLoad?.(event.source)}
      onDisplay={() => {
        if (isSeen) return;
        seenPictures.add(uri);
        setShown(uri);
      }}
      onError={onFail}
      style={{ width, height, backgroundColor: isSeen ? undefined : ground }}
    />
  );
}) satisfies PictureType;
