import { Toast } from '@/components/overlay/Toast';
import { PictureUploads } from '@/parts/pictures/PictureUploads';
import { shrinkPicture } from '@/utils/image/shrinkPicture';
import type { PickedPicture } from '@/platform/photos';
import { toDataUri } from '@/utils/image/imageMime';
import { uploadImageFile } from '@/utils/image/uploadImage';

export const MAX_VOUCHERS = 3;

/** Pictures that prove the reason of a return. */
export class Vouchers extends PictureUploads {
  protected override readonly most = MAX_VOUCHERS;

  override add(pictures: readonly PickedPicture[]): void {
    const fresh = pictures.filter(({ uri }) => !this.list.some((known) => known.uri === uri));
    if (fresh.length < pictures.length) Toast.info('您已加入这张图片');
    super.add(fresh);
  }

  protected override async store(picture: PickedPicture): Promise<string> {
    const { base64 } = await shrinkPicture(picture);
    const stored = await uploadImageFile(toDataUri(base64), 'daifa');
    if (!stored?.file_code) throw new Error('The picture was not stored');
    return stored.file_code;
  }

  /** For the request of an application. */
  get codes(): string {
    return this.list.flatMap(({ url }) => url ?? []).join(',');
  }
}
