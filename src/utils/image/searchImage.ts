import { showAction } from '@/components/overlay/showAction';
import { Navigator } from '@/framework/navigation/Navigator';
import { compressImage } from './convertImage';
import { getTargetStuRouteName } from './getTargetStuRouteName';
import { toDataUri } from './imageMime';
import { pickPhoto, type PhotoSource } from './pickPhoto';
import { toPickedImage, type Base64Image, type PickedImage } from './PickedImage';

export interface ImagePickOptions {
  /** False: the picture isn't reduced. */
  autoCompress?: boolean;
  /** False: only calls `onImage`, without opening a search. */
  autoTosou?: boolean;
}

type OnImage = (image: PickedImage | Base64Image | undefined) => void;

const openResults = ({ data, path }: PickedImage | Base64Image): void =>
  Navigator.to(getTargetStuRouteName(), { type: 'all', imageToShow: toDataUri(data, path), img_url: path });

const open = async (source: PhotoSource, onImage?: OnImage, options: ImagePickOptions = {}): Promise<void> => {
  const { autoCompress = true, autoTosou = true } = options;
  const picked = await pickPhoto(source);
  if (!picked) return;
  const image = toPickedImage(picked);
  const result = autoCompress ? await compressImage(image) : image;
  if (autoTosou) {
    if (!result) return;
    openResults(result);
  }
  onImage?.(result);
};

/** Takes a photo and searches by it, unless the options say otherwise. */
export const openCamera = (onImage?: OnImage, options?: ImagePickOptions): Promise<void> =>
  open('camera', onImage, options);

export const openAlbum = (onImage?: OnImage, options?: ImagePickOptions): Promise<void> =>
  open('album', onImage, options);

/** "以图搜款": lets the user choose between camera and album. */
export const searchImage = (onImage?: OnImage, options?: ImagePickOptions): void =>
  showAction('', '', [
    { text: '拍照', onPress: () => openCamera(onImage, options) },
    { text: '打开相册', onPress: () => openAlbum(onImage, options) },
  ]);
