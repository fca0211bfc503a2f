import { Modal } from '../../../components/overlay/Modal';
import type { CertificationFile } from '../../../framework/api/records/wallet';
import { toDataUri } from '../../../utils/image/imageMime';
import { pickPhoto, type PhotoSource } from '../../../utils/oss/pickPhoto';
import { storePicture, type StoredPicture } from '../../../utils/oss/storePicture';

/** A photo of a document. It lies in the platform's storage; the phone has it only as long as the form is open. */
export interface CertificationImage extends StoredPicture {
  /** The picture itself, in memory. */
  shown: string;
}

const take = async (source: PhotoSource): Promise<CertificationImage | undefined> => {
  const picked = await pickPhoto(source);
  const stored = picked && (await storePicture(picked));
  return stored && { ...stored, shown: toDataUri(picked.base64) };
};

/** Asks where a photo comes from, and stores it. */
export const uploadSheet = (onStored: (photo: CertificationImage) => unknown): void => {
  const choose = (source: PhotoSource) => async (): Promise<void> => {
    const photo = await take(source);
    if (photo) await onStored(photo);
  };
  Modal.showAction('', '', [
    { text: '拍照', onPress: choose('camera') },
    { text: '打开相册', onPress: choose('album') },
  ]);
};

export const toFile = (
  type: CertificationFile['type'],
  { objectKey, suffix, domain }: CertificationImage,
): CertificationFile => ({ type, fileName: objectKey, fileSuffix: suffix, domain });
