import { pickPicture, pickPictures, takePicture, type PickedPicture } from '@/platform/photos';
import { toastFailure } from '../common/toastFailure';
import { applyForPhoto } from '../permissions/applyForPermission';
import { behindAlbum } from './behindAlbum';

export type PhotoSource = 'album' | 'camera';

/** Undefined after a failure, which a toast explains. */
const orExplain = async <Picked>(pick: () => Promise<Picked>): Promise<Picked | undefined> => {
  try {
    return await pick();
  } catch (error) {
    console.log('未取得图片', error);
    toastFailure(error, '获取图片失败');
    return undefined;
  }
};

/** Undefined when people refuse the permission or cancel. `form`: the name of the form's draft. */
export const takePhoto = (form?: string): Promise<PickedPicture | undefined> =>
  orExplain(async () => ((await applyForPhoto()) ? takePicture(form) : undefined));

/** Several pictures of the album. */
export const pickPhotos = (most: number, form: string): Promise<PickedPicture[] | undefined> =>
  orExplain(() => behindAlbum('读取图片中', () => pickPictures(most, form)));

/** One picture, from where people have chosen to take it. */
export const pickPhoto = (source: PhotoSource): Promise<PickedPicture | undefined> =>
  source === 'camera' ? takePhoto() : orExplain(() => behindAlbum('读取图片中', pickPicture));
