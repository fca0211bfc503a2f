import { Toast } from '../../components/overlay/Toast';
import { pickPicture, takePicture, type PickedPicture } from '../../platform/photos';
import { applyForPhoto } from '../permissions/applyForPermission';

export type PhotoSource = 'album' | 'camera';

/** Lets the user take or choose one picture. Undefined when they refuse the permission or cancel. */
export const pickPhoto = async (source: PhotoSource): Promise<PickedPicture | undefined> => {
  try {
    if (source === 'album') return await pickPicture();
    return (await applyForPhoto()) ? await takePicture() : undefined;
  } catch (error) {
    console.log('未取得照片', error);
    Toast.fail('获取图片失败');
    return undefined;
  }
};
