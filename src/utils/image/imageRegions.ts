import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';

const hasAddress = (url?: string): url is string => {
  if (!url) Toast.info('缺少图片地址', 1);
  return Boolean(url);
};

/** The kinds of goods that the search service recognises in a picture. */
export const fetchImageBox = async (url: string | undefined, count: number): Promise<unknown[] | undefined> => {
  if (!hasAddress(url)) return undefined;
  const { data } = await ApiClient.tusou.getTusouBox({ url, count, detection_object: 1 });
  return data?.product_types ?? [];
};

/** The position of the goods that the search service recognises in a picture of the platform. */
export const fetchPictureBox = async (picUrl: string | undefined, gid: number): Promise<string[] | undefined> => {
  if (!hasAddress(picUrl)) return undefined;
  const { data } = await ApiClient.tusou.getTusouRegionByUrl({ picUrl, goodsID: gid });
  return data?.regions ?? [];
};
