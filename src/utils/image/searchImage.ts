import { showAction } from '../../components/overlay/showAction';
import { Toast } from '../../components/overlay/Toast';
import { Navigator } from '../../framework/navigation/Navigator';
import { deviceInfo } from '../../platform/device';
import { ANDROID, IOS } from '../../platform/permissions/names';
import { pickPicture, takePicture } from '../../platform/photos';
import { applyForPermission } from '../permissions/applyForPermission';
import { compressImage } from './convertImage';
import { getTargetStuRouteName } from './getTargetStuRouteName';
import { toDataUri } from './imageMime';
import { toPickedImage, type Base64Image, type PickedImage } from './PickedImage';

export interface ImagePickOptions {
  /** False: the picture stays as large as it is. */
  autoCompress?: boolean;
  /** False: only the callback gets the picture, no search is opened. */
  autoTosou?: boolean;
}

type OnImage = (image: PickedImage | Base64Image | undefined) => void;
type Source = 'camera' | 'album';

const sources = {
  camera: { get: () => takePicture(), permissions: { ios: IOS.CAMERA, android: ANDROID.CAMERA } },
  album: { get: () => pickPicture(), permissions: { ios: IOS.PHOTO_LIBRARY, android: ANDROID.READ_EXTERNAL_STORAGE } },
};

const openResults = ({ data, path }: PickedImage | Base64Image): void =>
  Navigator.to(getTargetStuRouteName(), { type: 'all', imageToShow: toDataUri(data, path), img_url: path });

const open = async (source: Source, onImage?: OnImage, options: ImagePickOptions = {}): Promise<void> => {
  const { autoCompress = true, autoTosou = true } = options;
  const { get, permissions } = sources[source];
  if (!(await applyForPermission(deviceInfo.os === 'ios' ? permissions.ios : permissions.android))) return;
  try {
    const picked = await get();
    if (!picked) return;
    const image = toPickedImage(picked);
    const result = autoCompress ? await compressImage(image) : image;
    if (autoTosou && !result) return;
    if (autoTosou && result) openResults(result);
    onImage?.(result);
  } catch (error) {
    console.log('图片读取失败', error);
    Toast.fail('获取图片失败');
  }
};

/** A new photo, which is searched for unless the options say otherwise. */
export const openCamera = (onImage?: OnImage, options?: ImagePickOptions): Promise<void> =>
  open('camera', onImage, options);

export const openAlbum = (onImage?: OnImage, options?: ImagePickOptions): Promise<void> =>
  open('album', onImage, options);

/** "以图搜款": asks where the picture comes from. */
export const searchImage = (onImage?: OnImage, options?: ImagePickOptions): void =>
  showAction('', '', [
    { text: '拍照', onPress: () => openCamera(onImage, options) },
    { text: '打开相册', onPress: () => openAlbum(onImage, options) },
  ]);
