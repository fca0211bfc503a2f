import { expect, it, vi } from 'vitest';
import { addFault } from '../../../sandbox/world/faults';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { apiMap } from '../api/apiMap';
import { getAppCofigSync, getAppConfig } from './appConfig';

const sandbox = startSandbox();

it('keeps what the platform sends', async () => {
  sandbox.answer(apiMap.temporary.getAppCofig, ({ clientType, appVersion }) => {
    expect([clientType, appVersion]).toEqual(['android', '6.6.62']);
    return { isHttpsVerify: true };
  });
  expect(await getAppConfig()).toEqual({ isHttpsVerify: true });
  expect(getAppCofigSync()).toEqual({ isHttpsVerify: true });
});

it('keeps an empty record when nothing comes', async () => {
  addFault(sandbox.world, { isCutOff: true });
  expect(await getAppConfig()).toEqual({});
  expect(getAppCofigSync()).toEqual({});
});

it('goes by one answer for two hours, also without a network', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  sandbox.answer(apiMap.temporary.getAppCofig, () => ({ randomlyPagingSites: [42] }));
  await getAppConfig();
  addFault(sandbox.world, { isCutOff: true });
  for (let page = 1; page <= 3; page += 1) expect(await getAppConfig()).toEqual({ randomlyPagingSites: [42] });
  vi.setSystemTime(Date.now() + 7_200_000);
  expect(await getAppConfig()).toEqual({});
});
