import { showAction } from '@/components/overlay/showAction';
import type { PickedPicture } from '@/platform/photos';
import { pickPhotos, takePhoto } from '@/utils/image/pickPhoto';

/** More at once fill a cheap phone's memory. */
const MOST_AT_ONCE = 20;

/** Lets people choose pictures from the camera or the album. `form`: the name of the form's draft. */
export const choosePictures = (
  most: number,
  form: string,
  onPictures: (pictures: readonly PickedPicture[]) => void,
): void => {
  const openCamera = async (): Promise<void> => {
    const photo = await takePhoto(form);
    if (photo) onPictures([photo]);
  };
  const openAlbum = async (): Promise<void> => onPictures((await pickPhotos(Math.min(most, MOST_AT_ONCE), form)) ?? []);
  showAction('', '', [
    { text: '拍照', onPress: openCamera },
    { text: '打开相册', onPress: openAlbum },
  ]);
};
