import { monotonicNow } from '@/platform/monotonicClock';
import { changes } from '@/framework/events/changes';
import type { ApiResponse } from '../ApiResponse';

interface Entry {
  /** Stored as JSON, so that callers can't change each other's copy. */
  text: Promise<string>;
  usesLeft: number;
  /** Infinity while the request is pending, so that equal calls share it. */
  validUntil: number;
}

/** Seconds for which an answer is valid unless the call sets another time. */
const DEFAULT_EXPIRE = 300;
const MAX_ENTRIES = 100;

const entries = new Map<string, Entry>();

const isUsable = (entry: Entry): boolean => {
  if (entry.validUntil === Infinity) return true;
  entry.usesLeft -= 1;
  return entry.usesLeft >= 0 && monotonicNow() < entry.validUntil;
};

const load = (key: string, loader: () => Promise<ApiResponse>, usesLeft: number, expire: number): Entry => {
  const entry: Entry = { text: loader().then(JSON.stringify), usesLeft, validUntil: Infinity };
  entries.delete(key);
  entries.set(key, entry);
  const [oldest] = entries.keys();
  if (entries.size > MAX_ENTRIES && oldest !== undefined) entries.delete(oldest);
  entry.text.then(
    () => (entry.validUntil = monotonicNow() + expire * 1000),
    () => entries.get(key) === entry && entries.delete(key),
  );
  return entry;
};

/** Cached answers, in memory. Their keys contain the user token, so that nobody gets another user's answer. */
export const responseCache = {
  async get(
    cacheKey: string,
    paramKey: string,
    loader: () => Promise<ApiResponse>,
    maxCacheTimes: number,
    expire = DEFAULT_EXPIRE,
  ): Promise<ApiResponse> {
    const key = `${cacheKey}|${paramKey}`;
    const cached = entries.get(key);
    const { text } = cached && isUsable(cached) ? cached : load(key, loader, maxCacheTimes, expire);
    return JSON.parse(await text) as ApiResponse;
  },
  clear: (): void => entries.clear(),
};

// After changing goods or a stall, users must not see the cached ones.
changes.on('goods', responseCache.clear);
changes.on('stalls', responseCache.clear);
