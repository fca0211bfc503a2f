import { memo, useEffect, useState } from 'react';
import { Image } from 'react-native';
import { ImageExtra } from '../../../../components/image/ImageExtra';
import * as Theme from '../../../../components/theme/Theme';
import type { Advert } from '../../../../framework/api/records/advert';
import { Navigator } from '../../../../framework/navigation/Navigator';
import { ROUTES } from '../../../../framework/navigation/routeNames';
import { showsSame } from './showsSame';

const open = ({ link, keywords }: Advert): void =>
  Navigator.to(ROUTES.ROUTES_VOSK_WEBVIEW, { url: link, ...(keywords && { title: keywords }) });

/** Width by height, once the picture is there: a place of the wrong height would make the page jump twice. */
const useAspectRatio = (url?: string): number | undefined => {
  const [known, setKnown] = useState<{ url: string; ratio: number }>();
  useEffect(() => {
    if (!url) return undefined;
    let isGone = false;
    const keep = (width: number, height: number): void => {
      if (!isGone && height > 0) setKnown({ url, ratio: width / height });
    };
    Image.getSize(url, keep, (error) => console.log('活动图片读取失败', error));
    return () => {
      isGone = true;
    };
  }, [url]);
  return known?.url === url ? known?.ratio : undefined;
};

/** The campaign under the pictures: the first advert, if it is switched on. */
export const ItemActivityBanner = memo(function ItemActivityBanner({ data }: { data?: readonly Advert[] }) {
  const advert = data?.[0]?.status ? data[0] : undefined;
  const aspectRatio = useAspectRatio(advert?.resource_url.replace(/^\/\//, 'https://'));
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
}, showsSame());
