import { editPicture } from '@/platform/pictureEditor';
import { calcImageCropDataByBox, type ImageFragment } from './cropGeometry';

const clip = async (uri: string, fragment?: ImageFragment): Promise<string> => {
  if (!fragment?.box) return '';
  const { offset, size } = calcImageCropDataByBox(fragment.box);
  try {
    return (await editPicture(uri, { crop: { ...offset, ...size } })).uri;
  } catch (error) {
    console.log('图片裁剪失败', error);
    return '';
  }
};

/** Cuts each part into a local picture; an empty text where that fails. */
export const clipBoxsImage = async (
  uri: string,
  fragments: readonly (ImageFragment | undefined)[],
): Promise<string[] | undefined> =>
  fragments.length > 0 ? Promise.all(fragments.map((fragment) => clip(uri, fragment))) : undefined;
