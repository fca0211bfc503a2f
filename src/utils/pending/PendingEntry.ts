import { md5OfText } from '../../framework/api/gateway/md5';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { storage } from '../../platform/storage';

/** What the phone had no room for; null for what it couldn't remove. */
const memoryFallback = new Map<string, string | null>();

/** A phone that is full remembers as long as the app runs. */
const withMemoryFallback = async (key: string, text: string | null, store: () => Promise<void>): Promise<void> => {
  try {
    await store();
    memoryFallback.delete(key);
  } catch (error) {
    console.log('手机存储写入失败', error);
    memoryFallback.set(key, text);
  }
};

/** Something that outlives the app, for the user who is signed in when it is made. */
export class PendingEntry<Value> {
  private readonly key: string;

  /** Names can hold addresses and phone numbers, which needn't lie in the storage. */
  constructor(name: string) {
    this.key = `pending/${Store.get(STATEKEYS.USER_INFO)?.id ?? 0}/${md5OfText(name)}`;
  }

  async read(): Promise<Value | undefined> {
    const { key } = this;
    const text = memoryFallback.has(key) ? memoryFallback.get(key) : await storage.get(key);
    if (!text) return undefined;
    try {
      return JSON.parse(text) as Value;
    } catch {
      return undefined;
    }
  }

  write(value: Value): Promise<void> {
    const text = JSON.stringify(value);
    return withMemoryFallback(this.key, text, () => storage.set(this.key, text));
  }

  remove(): Promise<void> {
    return withMemoryFallback(this.key, null, () => storage.remove(this.key));
  }
}
