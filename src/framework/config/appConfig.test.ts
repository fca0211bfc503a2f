import { expect, it } from 'vitest';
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
