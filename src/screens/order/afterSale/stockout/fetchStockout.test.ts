import { expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { PACKAGE_GOOD_STATUS } from '@/utils/order/orderStatus';
import { fetchStockout } from './fetchStockout';

const sandbox = startSandbox();
const { outOfStock, pending, refunding } = PACKAGE_GOOD_STATUS;

it.each([
  ['out of stock until the stall has it', { displayStatus: pending, curApplyID: '0' }, outOfStock],
  ['being refunded, whenever the stall has it', { displayStatus: refunding, curApplyID: '7' }, refunding],
])('a piece is %s', async (_what, piece, state) => {
  signInAs(sandbox, 'buyer-full');
  const { getLackList, getWaitingDetails } = apiMap.warehouse;
  sandbox.answer(getLackList, () => ({ items: [{ id: '1', details: [{ id: '5', ...piece }] }] }) as never);
  sandbox.answer(getWaitingDetails, () => ({ items: [{ id: '5', exceptedTime: 1_800_000_000 }] }) as never);
  expect((await fetchStockout(['5']))[0]?.details[0]?.displayStatus).toBe(state);
});
