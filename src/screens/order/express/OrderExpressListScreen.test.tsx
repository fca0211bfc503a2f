import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { delayPromise } from '@/utils/common/delayPromise';
import OrderExpressListScreen from './OrderExpressListScreen';

const sandbox = startSandbox();

it('shows the packages at once, and asks for the tracking of few at a time', async () => {
  signInAs(sandbox, 'buyer-full');
  const buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  const order = ordersOf(sandbox.world, buyer).find(({ parcels }) => parcels[0]?.expressNo);
  const [parcel] = order?.parcels ?? [];
  for (let index = 2; parcel && index <= 12; index += 1) order?.parcels.push({ ...parcel, id: `p${index}`, index });
  let underWay = 0;
  let most = 0;
  let shownMeanwhile = 0;
  sandbox.answer(apiMap.orderv2.getExpressInfoByPkg, async () => {
    underWay += 1;
    most = Math.max(most, underWay);
    await delayPromise(100);
    shownMeanwhile ||= screen.queryAllByText(/^包裹\d+$/).length;
    underWay -= 1;
    return { status: 0, result: { deliverystatus: '1' as const, list: [{ time: '', status: '到达' }] } };
  });
  render(<OrderExpressListScreen route={{ key: '', name: '', params: { orderId: order?.id ?? '' } }} />);
  await vi.waitFor(() => expect(screen.getAllByText(/，到达$/)).toHaveLength(12));
  expect([shownMeanwhile, most]).toEqual([12, 5]);
});
