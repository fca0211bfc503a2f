import { requireOptionalNativeModule } from 'expo';
import { getStringAsync, setStringAsync } from 'expo-clipboard';
import type { Clipboard } from './types';

interface NativeModule {
  hasNewLink: () => Promise<boolean>;
}

/** For iPhones only, which ask their user before an app reads what another one has copied. */
const pasteboard = requireOptionalNativeModule<NativeModule>('Pasteboard');

export const clipboard = {
  getLinkText: async () => (pasteboard && !(await pasteboard.hasNewLink()) ? '' : getStringAsync()),
  setText: async (text) => {
    if (!(await setStringAsync(text))) throw new Error('The clipboard took nothing');
  },
} satisfies Clipboard;
