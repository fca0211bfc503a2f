import { getStringAsync, setStringAsync } from 'expo-clipboard';
import type { Clipboard } from './types';

export const clipboard = {
  getText: getStringAsync,
  setText: async (text) => {
    if (!(await setStringAsync(text))) throw new Error('The clipboard took nothing');
  },
} satisfies Clipboard;
