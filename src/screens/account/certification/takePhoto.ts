import { Toast } from '@/components/overlay/Toast';
import { deleteOnOss } from '@/utils/oss/storePicture';
import type { CheckResult } from './checkCard';
import { submittedPhotos, uploadSheet, type CertificationImage } from './photos';

interface PhotoRequest<Value> {
  /** The photo to replace; it is deleted once the new one is accepted, unless it was submitted. */
  previous?: CertificationImage;
  check: (image: string) => Promise<CheckResult<Value>>;
  onAccepted: (photo: CertificationImage, found: Value) => void;
}

/** For photos that aren't recognised automatically. */
export const withoutCheck = async (): Promise<CheckResult<true>> => ({ value: true });

/** Takes, uploads and checks a photo. A rejected one is deleted from the storage. */
export const takePhoto = <Value>({ previous, check, onAccepted }: PhotoRequest<Value>): void =>
  uploadSheet(async (photo) => {
    Toast.loading('识别中');
    const result = await check(photo.path);
    if ('error' in result) {
      Toast.fail(result.error, 2);
      await deleteOnOss(photo.objectKey);
      return;
    }
    Toast.hide();
    onAccepted(photo, result.value);
    if (previous && !submittedPhotos.has(previous.objectKey)) await deleteOnOss(previous.objectKey);
  });
