import { useEffect, useEffectEvent } from 'react';
import { vi } from 'vitest';
import * as pictures from '@/platform/picture';
import type { PictureProps, PictureSize } from '@/platform/picture';

interface Props {
  source: { uri: string };
  contentFit: PictureProps['fit'];
  style: PictureSize;
  onLoad: (event: { source: PictureSize }) => void;
  onDisplay: () => void;
}

/** Past the browser's version, which stands first here. */
const phones = '@/platform/picture/index.tsx';

const scaleOf = (picture: PictureSize, view: PictureSize, fit: PictureProps['fit']): number => {
  const [wide, high] = [view.width / picture.width, view.height / picture.height];
  return Math.min(1, fit === 'cover' ? Math.max(wide, high) : Math.min(wide, high));
};

const eachSide = ({ width, height }: PictureSize, change: (side: number) => number): PictureSize => ({
  width: change(width),
  height: change(height),
});

/** In two steps: Android halves a picture while it reads it, and scales down the rest. */
const copyFor = (picture: PictureSize, view: PictureSize, fit: PictureProps['fit']): PictureSize => {
  const scale = scaleOf(picture, view, fit);
  const { width, height } = eachSide(picture, (side) => Math.floor(side / Math.round(scale * side)));
  const sample = 2 ** Math.max(0, Math.floor(Math.log2(Math.min(width, height))));
  const halved = eachSide(picture, (side) => Math.ceil(side / sample));
  const rest = scaleOf(halved, view, fit);
  return eachSide(halved, (side) => Math.round(side * rest));
};

/** The phone's display, the picture that every address has, and the copies that were loaded of it. */
export const androidPhone = { density: 3, picture: { width: 0, height: 0 }, copies: [] as PictureSize[] };

/**
 * Loads a picture as expo-image's Android code does it: in a copy about as large as its view, whose size it tells as the
 * picture's, and anew whenever the view changes by a pixel.
 */
const Image = ({ source, contentFit, style, ...handlers }: Props) => {
  const { width, height } = eachSide(style, (side) => Math.round(side * androidPhone.density));
  const load = useEffectEvent(() => {
    const copy = copyFor(androidPhone.picture, { width, height }, contentFit);
    androidPhone.copies.push(copy);
    handlers.onLoad({ source: copy });
    handlers.onDisplay();
  });
  useEffect(() => {
    const timer = setTimeout(() => load(), 16);
    return () => clearTimeout(timer);
  }, [source.uri, width, height, contentFit]);
  return null;
};

/** Until the test ends, pictures are those of `androidPhone` in place of the browser's. */
export const showAndroidPictures = async (): Promise<void> => {
  vi.doMock('expo-image', () => ({ Image }));
  const { Picture } = (await import(phones)) as typeof pictures;
  vi.doUnmock('expo-image');
  vi.spyOn(pictures, 'Picture').mockImplementation(Picture as never);
};
