import { expect, it } from 'vitest';
import { addFault, type Fault } from '@/sandbox/world/faults';
import { clock } from '@/tests/clock';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { ApiClient } from './ApiClient';
import { isRefused, mayBeDone, surelyNotDone } from './failureKinds';

const sandbox = startSandbox();
clock.hurry();

const kinds = { isRefused, surelyNotDone, mayBeDone };
type Kind = keyof typeof kinds;

// Whatever isn't `surelyNotDone` is looked up before it is sent again.
it.each<[string, Fault, Kind[]]>([
  ['a no', { code: 90000 }, ['isRefused', 'surelyNotDone']],
  ['a no for a reason of its own', { code: 100200 }, ['isRefused']],
  ['a code that only its service knows', { code: 1 }, []],
  ['one call too many', { code: 90429 }, ['surelyNotDone']],
  ['a platform out of order', { code: 90500 }, []],
  ['a gateway’s status in the answer', { code: 504 }, ['mayBeDone']],
  ['a broken server that explains itself', { status: 500, body: '{"code":90000,"msg":"系统异常"}' }, []],
  ['a lost server', { status: 502, body: '<html>' }, ['mayBeDone']],
  ['a firewall', { status: 403, body: '<html>' }, []],
  ['the page of a Wi-Fi network', { body: '<html>' }, []],
  ['a broken connection', { isCutOff: true }, ['mayBeDone']],
  ['no answer in time', { delay: 90 }, ['mayBeDone']],
])('%s', async (_what, fault, expected) => {
  addFault(sandbox.world, { on: 'site.list', ...fault });
  const failure = await ApiClient.site.getSiteList().catch((error: unknown) => error);
  expect(failure).toBeInstanceOf(Error);
  expect(Object.keys(kinds).filter((kind) => kinds[kind as Kind](failure))).toEqual(expected);
});
