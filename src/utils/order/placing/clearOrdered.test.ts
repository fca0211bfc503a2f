import { beforeEach, expect, it } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { addToCart, cartOf } from '@/sandbox/world/cart';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { orderableLines } from '@/tests/sandbox/buying';
import { orderRequest } from '@/tests/sandbox/orderRequest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { clearOrdered, fetchOrderedLines, saveOrdered } from './clearOrdered';
import { toSentOrders } from './findPlaced';
import { placeOrders } from './placeOrders';

const sandbox = startSandbox();
let buyer: Account;

beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
});

it('takes the lines of every order out of the cart, not only those of the last one', async () => {
  const orders = toSentOrders(orderableLines(sandbox.world, buyer).lines);
  for (const order of orders) await saveOrdered([order]);
  await clearOrdered();
  expect([orders.length, orderableLines(sandbox.world, buyer).lines, await fetchOrderedLines()]).toEqual([2, [], []]);
});

it.each(['cart.list', 'cart.put'])('still takes ordered lines out after a refusal of %s', async (on) => {
  const { entries, lines } = orderableLines(sandbox.world, buyer);
  await saveOrdered(toSentOrders(lines));
  const [first] = entries;
  if (first) addToCart(sandbox.world, buyer, { ...first, count: 2 }, true);
  addFault(sandbox.world, { on, code: 90000 });
  await clearOrdered({ isLate: true });
  clearFaults(sandbox.world);
  await clearOrdered({ isLate: true });
  expect(orderableLines(sandbox.world, buyer).lines.map(({ id }) => id)).toEqual([first?.id]);
});

it('leaves pieces in the cart that were added to an ordered line before it could be deleted', async () => {
  const { entries, lines } = orderableLines(sandbox.world, buyer);
  const others = cartOf(sandbox.world, buyer).length - lines.length;
  await saveOrdered(toSentOrders(lines));
  addFault(sandbox.world, { on: 'cart.delete', status: 502 });
  await clearOrdered();
  expect(await fetchOrderedLines()).toHaveLength(lines.length);
  clearFaults(sandbox.world);
  const [first] = entries;
  if (first) addToCart(sandbox.world, buyer, { ...first, count: 2 }, true);
  await clearOrdered({ isLate: true });
  expect(orderableLines(sandbox.world, buyer).lines).toMatchObject([{ id: first?.id, count: 2 }]);
  expect([cartOf(sandbox.world, buyer).length, await fetchOrderedLines()]).toEqual([others + 1, []]);
});

it('leaves them there, too, when the next order is placed before the cart could be read', async () => {
  const { entries, lines } = orderableLines(sandbox.world, buyer);
  const [first] = entries;
  await saveOrdered(toSentOrders(lines.slice(0, 1)));
  if (first) addToCart(sandbox.world, buyer, { ...first, count: 2 }, true);
  addFault(sandbox.world, { on: 'cart.list', status: 502, times: 1 });
  await placeOrders([orderRequest(sandbox.world, buyer)], lines.slice(1, 2));
  expect(cartOf(sandbox.world, buyer)).toContainEqual(expect.objectContaining({ id: first?.id, count: 2 }));
  expect(cartOf(sandbox.world, buyer).some(({ id }) => id === lines[1]?.id)).toBe(false);
});
