import { getStringAsync, setStringAsync } from 'expo-clipboard';
import type { Clipboard } from './types';

export const clipboard = {
  getText: getStringAsync,
  setText: async (text) => {
    await setStringAsync(text);
  },
} satisfies Clipboard;
