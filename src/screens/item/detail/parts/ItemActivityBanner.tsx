import { memo } from 'react';
import { ImageExtra } from '@/components/image/ImageExtra';
import * as Theme from '@/components/theme/Theme';
import type { Advert } from '@/framework/api/records/advert';
import { Navigator } from '@/framework/navigation/Navigator';
import { bannerRatio } from '../load/banners';

const open = ({ link, keywords }: Advert): void =>
  Navigator.to('ROUTES_VOSK_WEBVIEW', { url: link, ...(keywords && { title: keywords }) });

/** The campaign under the pictures: the first advert, if it is switched on. */
export const ItemActivityBanner = memo(function ItemActivityBanner({ data }: { data?: readonly Advert[] }) {
  const advert = data?.[0]?.status ? data[0] : undefined;
  const aspectRatio = bannerRatio(advert?.resource_url);
  if (!advert || !aspectRatio) return null;
  return (
    <ImageExtra
      source={advert.resource_url}
      useOriginal
      label={advert.title || '活动'}
      onPress={advert.link ? () => open(advert) : undefined}
      style={{ width: Theme.SCREEN_WIDTH, aspectRatio }}
    />
  );
});
