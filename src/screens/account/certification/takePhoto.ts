import { Toast } from '../../../components/overlay/Toast';
import { deleteOnOss } from '../../../utils/oss/storePicture';
import type { Verdict } from './checkCard';
import { uploadSheet, type CertificationImage } from './photos';

interface PhotoPlace<Found> {
  /** What stands there now; it goes once a better one has come. */
  former?: CertificationImage;
  check: (image: string) => Promise<Verdict<Found>>;
  onTaken: (photo: CertificationImage, found: Found) => void;
}

/** Anything goes: nobody reads these photos by machine. */
export const unchecked = async (): Promise<Verdict<true>> => ({ found: true });

/** Takes a photo for its place in a form. One that is refused doesn't stay in the storage. */
export const takePhoto = <Found>({ former, check, onTaken }: PhotoPlace<Found>): void =>
  uploadSheet(async (photo) => {
    Toast.loading('识别中');
    const verdict = await check(photo.path);
    if ('objection' in verdict) {
      Toast.fail(verdict.objection, 2);
      await deleteOnOss(photo.objectKey);
      return;
    }
    Toast.hide();
    onTaken(photo, verdict.found);
    await deleteOnOss(former?.objectKey);
  });
