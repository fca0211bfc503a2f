import { expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { setReturnExpress } from './changeReturn';

const sandbox = startSandbox();

it('takes a corrected parcel number for saved only if it is the one that the return has', async () => {
  signInAs(sandbox, 'buyer-full');
  sandbox.answer(apiMap.warehouse.getReturn, () => ({ apply: { expressNO: 'SF1' }, details: [] }) as never);
  sandbox.answer(apiMap.warehouse.setReturnExpress, refuse('系统繁忙'));
  await expect(setReturnExpress('7', 'SF1')).resolves.toBe(true);
  await expect(setReturnExpress('7', 'SF2')).rejects.toMatchObject({ msg: '系统繁忙' });
});
