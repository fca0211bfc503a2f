import { useEffect, useState } from 'react';
import { Toast } from '@/components/overlay/Toast';
import type { PixelSize } from '@/platform/pictureEditor';
import { getSize } from '@/utils/image/convertImage';

const ATTEMPTS = 3;

const measure = async (uri: string, attempts = ATTEMPTS): Promise<PixelSize | undefined> =>
  (await getSize(uri)) ?? (attempts > 1 ? measure(uri, attempts - 1) : undefined);

/** A picture's size in pixels: undefined while loading, "unknown" after a failure. */
export const usePictureSize = (uri: string): PixelSize | 'unknown' | undefined => {
  const [size, setSize] = useState<PixelSize | 'unknown'>();
  useEffect(() => {
    void measure(uri).then((found) => {
      if (!found) Toast.info('获取图片信息失败', 1);
      setSize(found ?? 'unknown');
    });
  }, [uri]);
  return size;
};
