/** Text files in the phone's caches directory, which the phone may empty at any time. */
export interface CacheFiles {
  /** Fails where there is no such file. */
  read: (name: string) => Promise<string>;
  write: (name: string, text: string) => Promise<void>;
}
