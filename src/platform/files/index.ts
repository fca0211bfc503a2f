import { File, Paths } from 'expo-file-system';
import type { CacheFiles } from './types';

export const cacheFiles = {
  read: async (name) => new File(Paths.cache, name).text(),
  write: async (name, text) => new File(Paths.cache, name).write(text),
} satisfies CacheFiles;
