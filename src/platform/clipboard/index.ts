import { requireOptionalNativeModule } from 'expo';
import { getStringAsync, setStringAsync } from 'expo-clipboard';
import { AppState } from 'react-native';
import type { Clipboard } from './types';

interface NativeModule {
  hasNewLink: () => Promise<boolean>;
}

/** For iPhones only, which ask their user before an app reads what another one has copied. */
const pasteboard = requireOptionalNativeModule<NativeModule>('Pasteboard');

/** Milliseconds between the app's return and its window's focus, at the most. */
const FOCUS_TIME = 500;

const untilFocused = (): Promise<void> =>
  new Promise((resolve) => {
    const end = (): void => {
      clearTimeout(timer);
      subscription.remove();
      resolve();
    };
    const subscription = AppState.addEventListener('focus', end);
    const timer = setTimeout(end, FOCUS_TIME);
  });

/** From Android 10 on an app reads an empty clipboard until its window has the focus, which it gets after its return. */
const readOnAndroid = async (): Promise<string> => {
  const focused = untilFocused();
  return (await getStringAsync()) || focused.then(() => getStringAsync());
};

export const clipboard = {
  getLinkText: async () => {
    if (!pasteboard) return readOnAndroid();
    return (await pasteboard.hasNewLink()) ? getStringAsync() : '';
  },
  setText: async (text) => {
    if (!(await setStringAsync(text))) throw new Error('The clipboard took nothing');
  },
} satisfies Clipboard;
