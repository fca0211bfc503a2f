import type { SyntheticEvent } from 'react';
import { seenPictures } from './seenPictures';
import type { Picture as PictureType } from './types';

export type * from './types';

type PictureEvent = SyntheticEvent<HTMLImageElement>;

/** Changes the element itself: a screen full of pictures must not render again for each that arrives. */
const reveal = ({ currentTarget: picture }: PictureEvent): void => {
  picture.style.opacity = '1';
  if (picture.parentElement) picture.parentElement.style.backgroundColor = '';
};

export const prefetchPicture = (uri: string): Promise<boolean> =>
  new Promise((resolve) => {
    const picture = new Image();
    picture.onload = () => resolve(true);
    picture.onerror = () => resolve(false);
    picture.src = uri;
  });

export const Picture = (({ source, width, height, fit, placeholderColor, fade = 0, label = '', onLoad, onFail }) => {
  const { uri = '' } = typeof source === 'number' ? {} : source;
  const isSeen = seenPictures.has(uri);
  const show = (event: PictureEvent): void => {
    seenPictures.add(uri);
    reveal(event);
    onLoad?.({ width: event.currentTarget.naturalWidth, height: event.currentTarget.naturalHeight });
  };
  return (
    <div
      style={{
        width,
        height,
        backgroundColor: isSeen ? '' : placeholderColor,
        transition: `background-color ${fade}ms linear`,
      }}
    >
      <img
        key={uri}
        src={uri}
        alt={label}
        draggable={false}
        // A picture that the browser has cached is painted together with its row, not a frame later.
        decoding={isSeen ? 'sync' : 'async'}
        onLoad={show}
        onError={onFail}
        style={{
          display: 'block',
          width,
          height,
          objectFit: fit,
          opacity: isSeen ? 1 : 0,
          transition: `opacity ${fade}ms linear`,
        }}
      />
    </div>
  );
}) satisfies PictureType;
