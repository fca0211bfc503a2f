import { showAction } from '../../components/overlay/showAction';
import { Navigator } from '../../framework/navigation/Navigator';
import { pickPicture, takePicture, type PickedPicture } from '../../platform/photos';
import { toastFailure } from '../common/toastFailure';
import { applyForPhoto } from '../permissions/applyForPermission';
import { behindAlbum } from './behindAlbum';
import { compressImage } from './convertImage';
import { getTargetStuRouteName } from './getTargetStuRouteName';
import { toDataUri } from './imageMime';
import { toPickedImage, type Base64Image, type PickedImage } from './PickedImage';

export interface ImagePickOptions {
  /** False: the picture isn't reduced. */
  autoCompress?: boolean;
  /** False: only calls `onImage`, without opening a search. */
  autoTosou?: boolean;
}

type OnImage = (image: PickedImage | Base64Image | undefined) => void;

type Source = () => Promise<PickedPicture | undefined>;

const camera: Source = async () => ((await applyForPhoto()) ? takePicture() : undefined);

const openResults = ({ data, path }: PickedImage | Base64Image): void =>
  Navigator.to(getTargetStuRouteName(), { type: 'all', imageToShow: toDataUri(data, path), img_url: path });

const open = async (pick: Source, onImage?: OnImage, options: ImagePickOptions = {}): Promise<void> => {
  const { autoCompress = true, autoTosou = true } = options;
  try {
    const picked = await pick();
    if (!picked) return;
    const image = toPickedImage(picked);
    const result = autoCompress ? await compressImage(image) : image;
    if (autoTosou) {
      if (!result) return;
      openResults(result);
    }
    onImage?.(result);
  } catch (error) {
    console.log('图片读取失败', error);
    toastFailure(error, '获取图片失败');
  }
};

/** Takes a photo and searches by it, unless the options say otherwise. */
export const openCamera = (onImage?: OnImage, options?: ImagePickOptions): Promise<void> =>
  open(camera, onImage, options);

export const openAlbum = (onImage?: OnImage, options?: ImagePickOptions): Promise<void> =>
  open(() => behindAlbum('读取图片中', pickPicture), onImage, options);

/** "以图搜款": lets the user choose between camera and album. */
export const searchImage = (onImage?: OnImage, options?: ImagePickOptions): void =>
  showAction('', '', [
    { text: '拍照', onPress: () => openCamera(onImage, options) },
    { text: '打开相册', onPress: () => openAlbum(onImage, options) },
  ]);
