import { Linking } from 'react-native';
import { expect, it, vi } from 'vitest';
import type { IncomingLinks } from './types';

// Without its ending this would be the browser's module.
const phone = './index.ts';

it.each([
  ['https://links.tavo.test/app/wx0123456789abcdef/oauth?code=1&state=2', false],
  ['tavovosk://safepay/?%7B%22sign%22:%22shop1gid9%22%7D', false],
  ['tavovosk://goods?gid=1', true],
])('of the links that reach a phone the app opens %s: %s', async (url, isOpened) => {
  const { incomingLinks } = (await import(phone)) as { incomingLinks: IncomingLinks };
  vi.spyOn(Linking, 'getInitialURL').mockResolvedValue(url);
  const listen = vi.spyOn(Linking, 'addEventListener').mockReturnValue({ remove: () => undefined } as never);
  const opened = vi.fn();
  incomingLinks.listen(opened);
  listen.mock.lastCall?.[1]({ url });
  expect([await incomingLinks.getLaunchLink(), opened.mock.calls]).toEqual(isOpened ? [url, [[url]]] : [null, []]);
});
