import { album } from '../album';
import { editPicture, getPictureSize } from '../pictureEditor';

/** WeChat refuses messages with more than 64 KB of it. */
const COVER_SIDE = 200;

/** The middle of a picture in Base64. A message goes out without it rather than not at all. */
export const coverOf = async (picture: string | undefined): Promise<string | undefined> => {
  if (!picture) return undefined;
  try {
    const { width, height } = await getPictureSize(picture);
    const side = Math.min(width, height);
    const crop = { x: Math.floor((width - side) / 2), y: Math.floor((height - side) / 2), width: side, height: side };
    const resize = { width: COVER_SIDE, height: COVER_SIDE };
    const { uri, base64 } = await editPicture(picture, { crop, resize, quality: 0.8 });
    album.deleteLater(uri);
    return base64;
  } catch (error) {
    console.log('微信分享没有封面', error);
    return undefined;
  }
};

/** Wherever a picture comes from, WeChat gets a file. */
export const fileOf = async (picture: string): Promise<string> => {
  const { uri } = await editPicture(picture, { quality: 0.95 });
  album.deleteLater(uri);
  return uri;
};
