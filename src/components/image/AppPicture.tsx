import { memo } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { Picture, type PictureSize } from '../../platform/picture';
import { getImageSources } from './imageSources';

interface Props extends PictureSize {
  source: ImageSourcePropType;
  /** What it says, for people who can't see it. */
  label?: string;
}

/** A picture of the app itself, such as the grey mark or a flag on a card. */
export const AppPicture = memo(function AppPicture({ source, label, ...size }: Props) {
  const [picture] = getImageSources(source, size);
  return picture === undefined ? null : <Picture {...size} source={picture} fit="contain" label={label} />;
});
