import { memo } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { Picture, type PictureSize } from '@/platform/picture';
import { getImageSources } from './imageSources';

interface Props extends PictureSize {
  source: ImageSourcePropType;
  /** The picture's text, for screen readers. */
  label?: string;
}

/** A picture that is part of the app, such as the grey logo or a flag on a card. */
export const AppPicture = memo(function AppPicture({ source, label, ...size }: Props) {
  const [picture] = getImageSources(source, size);
  return picture === undefined ? null : <Picture {...size} source={picture} fit="contain" label={label} />;
});
