import { Toast } from '../../components/overlay/Toast';
import { pickPicture, takePicture, type PickedPicture } from '../../platform/photos';
import { applyForAlbum, applyForCamera } from '../permissions/applyForPermission';

export type PhotoSource = 'album' | 'camera';

const ways = {
  album: { mayUse: applyForAlbum, pick: pickPicture },
  camera: { mayUse: applyForCamera, pick: takePicture },
};

/** One picture of the user's. Nothing when they refuse or leave without one. */
export const pickPhoto = async (source: PhotoSource): Promise<PickedPicture | undefined> => {
  const { mayUse, pick } = ways[source];
  try {
    return (await mayUse()) ? await pick() : undefined;
  } catch (error) {
    console.log('未取得照片', error);
    Toast.fail('获取图片失败');
    return undefined;
  }
};
