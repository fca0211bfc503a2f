import type { Advert } from '@/framework/api/records/advert';
import { prefetchPicture } from '@/platform/picture';
import { getImageSources } from '../image/imageSources';
import * as Theme from '../theme/Theme';

const fullScreen = { width: Theme.SCREEN_WIDTH, height: Theme.SCREEN_HEIGHT };

/** Downloads the advert's picture in the size in which it will be shown. False when that fails. */
export const prefetchAdvert = async ({ resource_url }: Advert): Promise<boolean> => {
  const [source] = getImageSources({ uri: resource_url }, fullScreen);
  return typeof source === 'object' && Boolean(source.uri) && prefetchPicture(source.uri ?? '');
};
