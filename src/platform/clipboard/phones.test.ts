import { AppState } from 'react-native';
import { afterAll, expect, it, vi } from 'vitest';
import type { Clipboard } from './types';

/** Past the browser's version, which stands first here. */
const phones = './index.ts';

afterAll(() => {
  vi.doUnmock('expo-clipboard');
});

it('reads what was copied in another app once the window has the focus', async () => {
  let hasFocus = false;
  vi.doMock('expo-clipboard', () => ({
    getStringAsync: () => Promise.resolve(hasFocus ? 'https://m.tb.cn' : ''),
  }));
  const listen = vi.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: () => undefined } as never);
  const { clipboard } = (await import(phones)) as { clipboard: Clipboard };
  const text = clipboard.getLinkText();
  await Promise.resolve();
  hasFocus = true;
  const [, gainFocus] = listen.mock.lastCall!;
  (gainFocus as () => void)();
  expect(await text).toBe('https://m.tb.cn');
});
