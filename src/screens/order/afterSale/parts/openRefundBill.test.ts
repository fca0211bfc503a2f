import { expect, it, vi } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import { openRefundBill } from './openRefundBill';

const sandbox = startSandbox();

it('finds the bill of this refund, even if only a later payment was refunded', async () => {
  signInAs(sandbox, 'buyer-full');
  const opened = vi.spyOn(Navigator, 'to').mockReturnValue();
  const bill = { id: 'bill' };
  sandbox.answer(apiMap.pay.getBills, ({ tradeID, sourceRequestIDS }) => {
    const items = tradeID === 'postage' ? (String(sourceRequestIDS) === 'R1' ? [bill] : [{ id: 'other' }]) : [];
    return { items, total: items.length } as never;
  });
  await openRefundBill({ id: '1', lockId: 'R1', tradeIds: ['goods', 'postage'] });
  expect(opened).toHaveBeenCalledWith('ROUTES_BILL_DETAIL', expect.objectContaining({ bill }));
});
