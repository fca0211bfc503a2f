import { createUuid } from '@/framework/config/createUuid';
import { recoverPendingPictures, type PickedPicture } from '@/platform/photos';
import { isPhoneFull } from '@/utils/common/isPhoneFull';
import { toastFailure } from '@/utils/common/toastFailure';
import { choosePictures } from './choosePictures';

export interface UploadedPicture {
  id: string;
  /** The local file. */
  uri: string;
  state: 'sending' | 'sent' | 'failed';
  /** From 0 to 1, where it is known. */
  progress: number;
  /** Its address, once it has been uploaded. */
  url?: string;
}

/** A picture in a draft. Its file stays in the phone's cache. */
export type DraftPicture =
  | Pick<PickedPicture, 'uri' | 'width' | 'height'>
  | Required<Pick<UploadedPicture, 'uri' | 'url'>>;

/** Why a form with these pictures can't be sent yet. */
export const uploadObstacle = (pictures: readonly UploadedPicture[]): string | undefined => {
  const states = pictures.map(({ state }) => state);
  if (states.includes('failed')) return '有图片上传失败，请重试或移除';
  return states.includes('sending') ? '图片还在上传中，请等待上传完成' : undefined;
};

/** More uploads at once would only slow each other down. */
const MAX_PARALLEL = 2;

/**
 * The pictures of a form, in the order in which they were chosen. Each is uploaded separately as soon as it is chosen,
 * and can fail and be retried by itself.
 */
export abstract class PictureUploads {
  list: readonly UploadedPicture[] = [];

  private readonly picked = new Map<string, PickedPicture>();
  private readonly sending = new Map<string, AbortController>();
  private waiting: string[] = [];
  private isOver = false;
  /** How many pictures the form takes. */
  protected readonly most: number = Infinity;

  /** `form`: the name of the form's draft. */
  constructor(
    private readonly onChange: (list: readonly UploadedPicture[]) => void,
    private readonly form: string,
  ) {}

  /** Uploads a picture and returns its new address. */
  protected abstract store(
    picture: PickedPicture,
    signal: AbortSignal,
    onProgress: (progress: number) => void,
  ): Promise<string>;

  /** How many more pictures the form takes. */
  get room(): number {
    return this.most - this.list.length;
  }

  /** The pictures for a draft. With a web address, the local file isn't needed any more. */
  get draftPictures(): DraftPicture[] {
    return this.list.map(({ id, uri, url }) => {
      if (url) return { uri: url.startsWith('http') ? url : uri, url };
      const { width = 0, height = 0 } = this.picked.get(id) ?? {};
      return { uri, width, height };
    });
  }

  /**
   * Restores the pictures of a draft, and those that people chose while Android had ended the app. Uploads what hadn't
   * been uploaded yet.
   */
  restore(kept: readonly DraftPicture[] = []): void {
    const list = kept.map((one): UploadedPicture => {
      const id = createUuid();
      if ('url' in one) return { id, ...one, state: 'sent', progress: 1 };
      this.picked.set(id, { ...one, base64: '', mimeType: 'image/jpeg', size: 0 });
      return { id, uri: one.uri, state: 'sending', progress: 0 };
    });
    this.updateList(list);
    this.waiting.push(...list.flatMap(({ id, state }) => (state === 'sending' ? id : [])));
    this.sendNext();
    void recoverPendingPictures(this.form).then(this.addIfOpen);
  }

  /** Lets people add pictures from the camera or the album. */
  choose = (): void => choosePictures(this.room, this.form, this.addIfOpen);

  /** The form may have closed while they were chosen. */
  private addIfOpen = (pictures: readonly PickedPicture[]): void => {
    if (!this.isOver) this.add(pictures);
  };

  add(pictures: readonly PickedPicture[]): void {
    const added = pictures.slice(0, this.room).map((picture): UploadedPicture => {
      const id = createUuid();
      this.picked.set(id, picture);
      return { id, uri: picture.uri, state: 'sending', progress: 0 };
    });
    this.updateList([...this.list, ...added]);
    this.waiting.push(...added.map(({ id }) => id));
    this.sendNext();
  }

  retry(id: string): void {
    if (this.list.find((picture) => picture.id === id)?.state !== 'failed') return;
    this.updatePicture(id, { state: 'sending', progress: 0 });
    this.waiting.push(id);
    this.sendNext();
  }

  remove(id: string): void {
    this.waiting = this.waiting.filter((one) => one !== id);
    this.sending.get(id)?.abort();
    this.picked.delete(id);
    this.updateList(this.list.filter((picture) => picture.id !== id));
  }

  /** For a form that closes. */
  stop(): void {
    this.isOver = true;
    this.waiting = [];
    for (const request of this.sending.values()) request.abort();
  }

  private updateList(list: readonly UploadedPicture[]): void {
    this.list = list;
    this.onChange(list);
  }

  private updatePicture(id: string, change: Partial<UploadedPicture>): void {
    this.updateList(this.list.map((picture) => (picture.id === id ? { ...picture, ...change } : picture)));
  }

  private sendNext(): void {
    while (this.sending.size < MAX_PARALLEL && this.waiting.length > 0) void this.send(this.waiting.shift() ?? '');
  }

  private async send(id: string): Promise<void> {
    const picture = this.picked.get(id);
    if (!picture) return;
    const request = new AbortController();
    this.sending.set(id, request);
    try {
      const url = await this.store(picture, request.signal, (progress) => this.updatePicture(id, { progress }));
      this.picked.delete(id);
      this.updatePicture(id, { state: 'sent', progress: 1, url });
    } catch (error) {
      if (!request.signal.aborted) {
        console.log('图片未上传', error);
        this.updatePicture(id, { state: 'failed' });
        // It can't make the smaller copy that is sent, however often people try again.
        if (isPhoneFull(error)) toastFailure(error, '图片处理失败');
      }
    }
    this.sending.delete(id);
    this.sendNext();
  }
}
