import type { CacheFiles } from './types';

const entryName = (name: string): string => `caches/${name}`;

/** The browser's storage stands in for the directory. */
export const cacheFiles = {
  read: async (name) => {
    const text = localStorage.getItem(entryName(name));
    if (text === null) throw new Error(`No such file: ${name}`);
    return text;
  },
  write: async (name, text) => localStorage.setItem(entryName(name), text),
} satisfies CacheFiles;
