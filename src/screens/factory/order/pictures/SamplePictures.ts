import { createUuid } from '../../../../framework/config/createUuid';
import type { PickedPicture } from '../../../../platform/photos';
import { editPicture } from '../../../../platform/pictureEditor';
import { postPicture } from '../../../../platform/upload';
import type { LocalPicture } from '../../../../platform/upload/types';
import { OssSignatureManager } from './OssSignatureManager';

export interface SamplePicture {
  id: string;
  /** On the phone. */
  uri: string;
  state: 'sending' | 'sent' | 'failed';
  /** How much has been sent, from 0 to 1. */
  progress: number;
  /** Its address, once it is stored. */
  url?: string;
}

export const MOST_PICTURES = 9;

/** Pixels of the longer side: enough to see a seam. */
const LARGEST = 1600;
/** More at once would only make each of them slower. */
const AT_ONCE = 2;

const shrink = async ({ uri, base64, width, height }: PickedPicture): Promise<LocalPicture> => {
  const scale = LARGEST / Math.max(width, height);
  if (scale >= 1) return { uri, base64 };
  const resize = { width: Math.floor(width * scale), height: Math.floor(height * scale) };
  return editPicture(uri, { resize, quality: 0.8 });
};

/** The pictures of a form. Each is stored by itself as soon as it is chosen. */
export class SamplePictures {
  list: readonly SamplePicture[] = [];

  private readonly signatures = new OssSignatureManager();
  private readonly picked = new Map<string, PickedPicture>();
  private readonly sending = new Map<string, AbortController>();
  private waiting: string[] = [];

  constructor(private readonly onChange: (list: readonly SamplePicture[]) => void) {}

  get isSending(): boolean {
    return this.list.some(({ state }) => state === 'sending');
  }

  get hasFailed(): boolean {
    return this.list.some(({ state }) => state === 'failed');
  }

  add(pictures: readonly PickedPicture[]): void {
    const room = MOST_PICTURES - this.list.length;
    const added = pictures.slice(0, room).map((picture): SamplePicture => {
      const id = createUuid();
      this.picked.set(id, picture);
      return { id, uri: picture.uri, state: 'sending', progress: 0 };
    });
    this.show([...this.list, ...added]);
    this.waiting.push(...added.map(({ id }) => id));
    this.sendNext();
  }

  retry(id: string): void {
    if (this.list.find((picture) => picture.id === id)?.state !== 'failed') return;
    this.change(id, { state: 'sending', progress: 0 });
    this.waiting.push(id);
    this.sendNext();
  }

  remove(id: string): void {
    this.waiting = this.waiting.filter((one) => one !== id);
    this.sending.get(id)?.abort();
    this.picked.delete(id);
    this.show(this.list.filter((picture) => picture.id !== id));
  }

  stop(): void {
    this.waiting = [];
    for (const request of this.sending.values()) request.abort();
  }

  private show(list: readonly SamplePicture[]): void {
    this.list = list;
    this.onChange(list);
  }

  private change(id: string, change: Partial<SamplePicture>): void {
    this.show(this.list.map((picture) => (picture.id === id ? { ...picture, ...change } : picture)));
  }

  private sendNext(): void {
    while (this.sending.size < AT_ONCE && this.waiting.length > 0) void this.send(this.waiting.shift() ?? '');
  }

  private async send(id: string): Promise<void> {
    const request = new AbortController();
    this.sending.set(id, request);
    try {
      const url = await this.store(id, request.signal);
      this.picked.delete(id);
      this.change(id, { state: 'sent', progress: 1, url });
    } catch (error) {
      if (!request.signal.aborted) {
        console.log('示意图未上传', error);
        this.signatures.forget();
        this.change(id, { state: 'failed' });
      }
    }
    this.sending.delete(id);
    this.sendNext();
  }

  private async store(id: string, signal: AbortSignal): Promise<string> {
    const picked = this.picked.get(id);
    if (!picked) throw new Error('The picture has gone');
    const [{ resourceId, token }, picture] = await Promise.all([this.signatures.get(), shrink(picked)]);
    const key = `${token.dir}/${resourceId}/${createUuid()}.jpg`;
    await postPicture({
      url: token.host,
      fields: [
        ['OSSAccessKeyId', token.accessid],
        ['policy', token.policy],
        ['Signature', token.signature],
        ['key', key],
        ['x-oss-forbid-overwrite', 'true'],
      ],
      picture,
      signal,
      onProgress: (progress) => this.change(id, { progress }),
    });
    return `${token.host}/${key}`;
  }
}
