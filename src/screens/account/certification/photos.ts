import { Modal } from '@/components/overlay/Modal';
import type { CertificationFile } from '@/framework/api/records/wallet';
import { toDataUri } from '@/utils/image/imageMime';
import { pickPhoto, type PhotoSource } from '@/utils/image/pickPhoto';
import { storePicture, type StoredPicture } from '@/utils/oss/storePicture';

/** A photo of a document, in the platform's storage. The phone has it only while the form is open. */
export interface CertificationImage extends StoredPicture {
  /** The picture in memory, for display. */
  dataUri: string;
}

/** Named by a form that the platform has or may have: they stay in the storage. */
export const submittedPhotos = new Set<string>();

const pickAndStore = async (source: PhotoSource): Promise<CertificationImage | undefined> => {
  const picked = await pickPhoto(source);
  const stored = picked && (await storePicture(picked));
  return stored && { ...stored, dataUri: toDataUri(picked.base64) };
};

/** Lets people take or choose a photo, and uploads it. */
export const uploadSheet = (onStored: (photo: CertificationImage) => unknown): void => {
  const choose = (source: PhotoSource) => async (): Promise<void> => {
    const photo = await pickAndStore(source);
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
