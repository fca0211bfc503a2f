import { waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import type { Site } from '@/framework/api/records/site';
import { foreground } from '@/framework/events/foreground';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { getCachedConfig } from './cachedStart';
import { MainScreen } from './MainScreen';

const sandbox = startSandbox();

const start = async () => {
  Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid: 42 } as Site);
  sandbox.answer(apiMap.promote.getAdverts, () => ({ items: [] }));
  // Only the questions and what is kept of them: the tabs aren't drawn.
  await Object.assign(new MainScreen({}), { setStateSafely: () => undefined }).init();
  return { isOff: Store.get(STATEKEYS.DISABLE_SSL_VERIFY), kept: getCachedConfig() };
};

const breakConfiguration = () => addFault(sandbox.world, { on: 'app.config.get', isCutOff: true });

it('keeps what the configuration says about pinning, also past a start that cannot read it', async () => {
  sandbox.answer(apiMap.temporary.getAppCofig, () => ({ isHttpsVerify: true }));
  const kept = { isHttpsVerify: true };
  expect(await start()).toEqual({ isOff: false, kept });
  breakConfiguration();
  expect(await start()).toEqual({ isOff: false, kept });
});

it('asks again after a first start without a configuration', async () => {
  breakConfiguration();
  expect(await start()).toEqual({ isOff: true, kept: undefined });
  clearFaults(sandbox.world);
  foreground.emit('returned');
  await waitFor(() => expect(getCachedConfig()).toBeDefined());
});
