/** Texts by key, kept across starts of the app. A key that holds nothing reads as null. */
export interface KeyValueStorage {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  /** The values in the order of the keys. */
  getMany: (keys: readonly string[]) => Promise<(string | null)[]>;
  setMany: (values: Record<string, string>) => Promise<void>;
  removeMany: (keys: readonly string[]) => Promise<void>;
}
