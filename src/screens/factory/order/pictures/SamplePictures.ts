import { createUuid } from '@/framework/config/createUuid';
import { PictureUploads } from '@/parts/pictures/PictureUploads';
import { shrinkPicture } from '@/utils/image/shrinkPicture';
import type { PickedPicture } from '@/platform/photos';
import { postFile } from '@/platform/upload';
import { OssSignatureManager } from './OssSignatureManager';

export const MAX_PICTURES = 9;

/** Pictures that show a factory what is wanted. */
export class SamplePictures extends PictureUploads {
  private readonly signatures = new OssSignatureManager();

  protected override readonly most = MAX_PICTURES;

  protected override async store(
    picked: PickedPicture,
    signal: AbortSignal,
    onProgress: (progress: number) => void,
  ): Promise<string> {
    try {
      // The file itself is sent: without `base64` it is a new one.
      const shrinking = shrinkPicture({ ...picked, base64: '' });
      const [{ resourceId, token }, file] = await Promise.all([this.signatures.get(), shrinking]);
      const key = `${token.dir}/${resourceId}/${createUuid()}.jpg`;
      await postFile({
        url: token.host,
        fields: [
          ['OSSAccessKeyId', token.accessid],
          ['policy', token.policy],
          ['Signature', token.signature],
          ['key', key],
          ['x-oss-forbid-overwrite', 'true'],
        ],
        file,
        signal,
        onProgress,
      });
      return `${token.host}/${key}`;
    } catch (error) {
      if (!signal.aborted) this.signatures.clear();
      throw error;
    }
  }
}
