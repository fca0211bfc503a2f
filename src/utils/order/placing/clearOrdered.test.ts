import { expect, it } from 'vitest';
import { signInAs } from '../../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { apiMap } from '../../../framework/api/apiMap';
import { clearOrdered, saveOrderedLines } from './clearOrdered';

const sandbox = startSandbox();

it('takes the lines of every order out of the cart, not only those of the last one', async () => {
  signInAs(sandbox, 'buyer-full');
  const deleted: number[] = [];
  sandbox.answer(apiMap.cart.deleteCartItems, ({ ids }) => {
    deleted.push(...ids);
    return {};
  });
  await saveOrderedLines([1]);
  await saveOrderedLines([2]);
  await clearOrdered();
  expect(deleted).toEqual([1, 2]);
});
