import { afterEach, expect, it, vi } from 'vitest';
import { startClient } from '../api/fakeGateway';
import { getAppCofigSync, getAppConfig } from './appConfig';

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('keeps what the platform sends, and an empty record when it sends nothing', async () => {
  const { gateway } = await startClient();
  gateway.answers['Tavo.temporary.app.config.get'] = () => ({ code: 0, data: { isHttpsVerify: true } });
  expect(await getAppConfig()).toEqual({ isHttpsVerify: true });
  expect(getAppCofigSync()).toEqual({ isHttpsVerify: true });
  expect(gateway.received.at(-1)?.query).toMatchObject({ clientType: 'android', appVersion: '6.6.62' });

  const broken = await startClient();
  broken.gateway.answers['Tavo.temporary.app.config.get'] = () => Promise.reject(new TypeError('Failed to fetch'));
  expect(await getAppConfig()).toEqual({});
  expect(getAppCofigSync()).toEqual({});
});
