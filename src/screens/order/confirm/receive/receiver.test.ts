import { expect, it } from 'vitest';
import { addFault, type Fault } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import type { Receiver } from '@/framework/api/records/address';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { firstReceiver } from './receiver';

const sandbox = startSandbox();

it.each<[string, Fault[], boolean]>([
  ['who has saved none', [], true],
  ['whose saved ones can’t be read', [{ on: 'address.list', status: 500 }], false],
  ['whose saved ones the platform leaves out', [{ on: 'address.list', hasNoData: true }], false],
])('an order of somebody %s goes to the temporary address, or not', async (_who, faults, isTaken) => {
  signInAs(sandbox, 'empty-account');
  const temporary = { id: '-1', name: '周佳宁' } as Receiver;
  Store.update(STATEKEYS.TEMP_ADDRESS, temporary);
  for (const fault of faults) addFault(sandbox.world, fault);
  expect(await firstReceiver()).toEqual(isTaken ? temporary : undefined);
});
