import { PictureUploads } from '@/parts/pictures/PictureUploads';
import { shrinkPicture } from '@/utils/image/shrinkPicture';
import type { PickedPicture } from '@/platform/photos';
import { toDataUri } from '@/utils/image/imageMime';
import { uploadImageFile } from '@/utils/image/uploadImage';
import { deselect, toggle } from './selection';

/** Pictures of the phone that may go into a post. */
export class PostPictures extends PictureUploads {
  constructor(
    /** Where the next one belongs among the chosen; undefined for the end. */
    private readonly findPlace: () => number | undefined,
    ...others: ConstructorParameters<typeof PictureUploads>
  ) {
    super(...others);
  }

  /** Chosen at once, so that their order doesn't depend on which upload ends first. */
  override add(pictures: readonly PickedPicture[]): void {
    super.add(pictures);
    for (const { uri } of pictures) toggle('image', uri, false, this.findPlace());
  }

  override remove(id: string): void {
    const picture = this.list.find((one) => one.id === id);
    super.remove(id);
    if (picture) deselect('image', picture.uri);
  }

  protected override async store(picture: PickedPicture): Promise<string> {
    const { base64 } = await shrinkPicture(picture);
    const stored = await uploadImageFile(toDataUri(base64));
    if (!stored?.path) throw new Error('The picture was not stored');
    return stored.path;
  }
}
