import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { addFault } from '@/sandbox/world/faults';
import { beginBuying, orderableLines } from '@/tests/sandbox/buying';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { SITE_ALL } from '@/utils/market/SITE_ALL';
import { getInitData } from '../data/getInitData';
import { tickValid, validShops } from '../lines/cartLists';
import { CartLines } from '../lines/CartLines';
import { CheckoutTools } from './CheckoutTools';

const sandbox = startSandbox();

it.each([
  ['orders the count that the buyer has wished for a moment ago', false],
  ['orders nothing while that count can’t be had', true],
])('%s', async (_what, isRefused) => {
  beginBuying(sandbox);
  Store.update(STATEKEYS.SITE_CART_SITE, { ...SITE_ALL, zdid: 42 });
  await getInitData();
  const buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  const orderable = orderableLines(sandbox.world, buyer, [42]).lines.map(({ id }) => id);
  const line = validShops()
    .flatMap(({ cartInfos }) => cartInfos)
    .find(({ id }) => orderable.includes(id));
  if (!line) throw new Error('Nothing can be ordered');
  tickValid(true, ({ id }) => id === line.id);
  const cart = new CartLines();
  render(
    <Root>
      <CheckoutTools amount="1" discount={0} checkedCount={1} cart={cart} />
    </Root>,
  );
  const opened = vi.spyOn(Navigator, 'to').mockReturnValue();
  cart.pendingChanges.schedule(line.id, { ...line, count: line.count + 1 }, true);
  if (isRefused) addFault(sandbox.world, { on: 'cart.put', code: 90000, msg: '库存不足' });
  fireEvent.click(screen.getByText('结算(1)'));
  if (isRefused) {
    await waitFor(() => expect(cart.pendingChanges.get(line.id)).toBeUndefined());
    await act(() => vi.advanceTimersByTimeAsync(1000));
    return expect(opened).not.toHaveBeenCalled();
  }
  const goods = [expect.objectContaining({ id: line.id, count: line.count + 1 })];
  return waitFor(() => expect(opened).toHaveBeenCalledWith('ROUTES_ORDER_CONFIRM', { goods }));
});
