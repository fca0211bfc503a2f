import { afterEach, expect, it, vi } from 'vitest';
import { pinningError } from '@/platform/http/failures';
import { Store } from '../store/Store';
import { STATEKEYS } from '../store/stateKeys';
import { handlerError } from './handlerError';

afterEach(() => {
  vi.restoreAllMocks();
});

const PINNING = '此服务器的证书无效。您可能正在连接到一个伪装的服务器，这会威胁到您的机密信息的安全。';

it.each([
  ['not demanded', { isHttpsVerify: false }, true, true],
  ['demanded', { isHttpsVerify: true }, true, false],
  ['not demanded, but the call may not be repeated', {}, false, false],
])('switches pinning off after a refused key when it is %s', async (_case, config, isRepeatable, isCured) => {
  vi.spyOn(console, 'log').mockReturnValue();
  new Store({ state: { globals: {} } });
  const showError = vi.fn();
  const outcome = await handlerError(pinningError(), {
    call: 'site.getSiteList',
    retry: isRepeatable ? async () => 'answer' : undefined,
    showError,
    getAppConfig: async () => config,
  }).catch((error: unknown) => error);
  if (isCured) expect(outcome).toBe('answer');
  else expect(outcome).toMatchObject({ msg: PINNING });
  expect(showError.mock.calls).toEqual(isCured ? [] : [[PINNING]]);
  expect(Store.get(STATEKEYS.DISABLE_SSL_VERIFY) === true).toBe(isCured);
});
