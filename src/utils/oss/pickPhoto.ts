import { Toast } from '../../components/overlay/Toast';
import { pickPicture, takePicture, type PickedPicture } from '../../platform/photos';
import { applyForCamera } from '../permissions/applyForPermission';

export type PhotoSource = 'album' | 'camera';

/** One picture of the user's. Nothing when they refuse or leave without one. */
export const pickPhoto = async (source: PhotoSource): Promise<PickedPicture | undefined> => {
  try {
    if (source === 'album') return await pickPicture();
    return (await applyForCamera()) ? await takePicture() : undefined;
  } catch (error) {
    console.log('未取得照片', error);
    Toast.fail('获取图片失败');
    return undefined;
  }
};
