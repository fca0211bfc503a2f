import type { ImageSearchQuery } from '@/framework/api/records/imageSearch';
import { getAppCofigSync } from '@/framework/config/appConfig';
import { onlineImgToBase64 } from '@/utils/image/convertImage';
import { parseBase64FromDataUri, toDataUri } from '@/utils/image/imageMime';
import { isPlatformPicture } from '@/utils/links/platformSites';

/** The version of the search service that accepts picture addresses. */
const V3 = 1;

export const isV3 = (): boolean => Number(getAppCofigSync().imgSearchVersion) === V3;

const readBase64 = async (picture: string): Promise<string> => {
  const base64 = parseBase64FromDataUri(picture) ?? (await onlineImgToBase64(picture))?.data;
  if (!base64) throw new Error('No picture');
  return base64;
};

/** A picture as the search service accepts it. The platform's own pictures are sent by their address. */
export const toSearchPicture = async (picture: string): Promise<Pick<ImageSearchQuery, 'pic' | 'picUrl'>> => {
  if (!isV3()) return { pic: await readBase64(picture) };
  if (isPlatformPicture(picture)) return { picUrl: picture };
  return { picUrl: toDataUri(await readBase64(picture), picture) };
};
