import { ApiClient } from '@/framework/api/ApiClient';
import { editPicture } from '@/platform/pictureEditor';
import { toDataUri } from './imageMime';

export interface UploadedImage {
  /** The picture's new address. */
  path: string;
  /** The picture's id in older services. */
  file_code?: string;
}

/** Uploads always go to the platform's own host. */
const IMAGE_UPLOAD_URL = '/file/upload?version=1';
/** Seconds. A photo takes a while on a phone network. */
const LONGEST_UPLOAD = 60;

/** Uploads a picture, given as a data URI, to the platform. Undefined when that fails. */
export const uploadImageFile = async (file: string, type?: 'daifa'): Promise<UploadedImage | undefined> => {
  try {
    const { data } = await ApiClient.request<UploadedImage | null>(IMAGE_UPLOAD_URL, {
      method: 'POST',
      data: { file, absolute_path: '1', ...(type && { type }) },
      timeout: LONGEST_UPLOAD,
    });
    return data ?? undefined;
  } catch (error) {
    console.log('图片上传失败', error);
    return undefined;
  }
};

/** Uploads a local picture to the platform. Returns its new address, or an empty text when that fails. */
export const uploadImage = async (uri: string): Promise<string> => {
  try {
    const { base64 } = await editPicture(uri, {});
    return (await uploadImageFile(toDataUri(base64)))?.path ?? '';
  } catch (error) {
    console.log('图片读取失败', error);
    return '';
  }
};
