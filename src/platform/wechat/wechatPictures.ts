import { album } from '../album';
import { editPicture, getPictureSize } from '../pictureEditor';

/** In pixels. WeChat refuses messages with a cover of more than 64 KB. */
const COVER_SIDE = 200;

/** The middle of a picture in Base64. Undefined when it can't be made: the message is then sent without it. */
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

/** Saves a local or remote picture as a JPEG file: WeChat accepts nothing else. */
export const fileOf = async (picture: string): Promise<string> => {
  const { uri } = await editPicture(picture, { quality: 0.95 });
  album.deleteLater(uri);
  return uri;
};
