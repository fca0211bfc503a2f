import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { addFault } from '@/sandbox/world/faults';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { OrderRecord } from '@/framework/api/records/order';
import { clipboard } from '@/platform/clipboard';
import { getOrderDetail } from '@/utils/order/getOrderDetail';
import { PACKAGE_STATUS, POSTAGE_APPLY_STATUS } from '@/utils/order/orderStatus';
import { payDifference } from './actions/orderActions';
import { fetchPieces, groupPieces } from './afterSale/choose/pieceGroups';
import RefundGoodsSelectScreen from './afterSale/choose/RefundGoodsSelectScreen';
import { OrderDetailContent } from './detail/OrderDetailContent';

const sandbox = startSandbox();
mockLayoutSize();

let order: OrderRecord;

beforeEach(async () => {
  signInAs(sandbox, 'buyer-full');
  const buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  const sent = ordersOf(sandbox.world, buyer).find(({ parcels }) => parcels[0]?.status === PACKAGE_STATUS.shipped);
  order = await getOrderDetail(sent?.id ?? '');
});

it.each([
  ['package', '待代发确认差价后才可支付。'],
  ['whole order', '请联系代发确认差价金额再进行支付'],
])('a difference in postage that nobody has confirmed is not paid: of a %s', async (what, words) => {
  const pkg = { ...order.pkgs[0]!, waitPayFee: 650, postageApplyStatus: POSTAGE_APPLY_STATUS.wait };
  render(<Root />);
  void payDifference({ ...order, pkgs: [pkg] } as OrderRecord, what === 'package' ? (pkg as never) : undefined);
  await screen.findByText(words);
});

it('says what was copied, and why there is no way of sending', async () => {
  vi.spyOn(clipboard, 'setText').mockResolvedValue();
  addFault(sandbox.world, { on: 'sendtype', code: 90000, msg: '' });
  render(
    <Root>
      <OrderDetailContent orderId={order.id} packageIndex={-1} />
    </Root>,
  );
  await screen.findByText('获取发货类型失败 90000');
  fireEvent.click(await screen.findByText('复制单号'));
  await screen.findByText('运单号已复制到剪切板');
});

it('all pieces can be chosen above the first and below the last', async () => {
  const details = groupPieces(await fetchPieces(order.pkgs[0]?.id ?? ''));
  const params = { type: 'cancel', details, onCancel: () => undefined } as never;
  render(<RefundGoodsSelectScreen route={{ key: 'a', name: 'a', params }} />);
  const boxes = () => screen.getAllByRole('checkbox').map((box) => box.getAttribute('aria-checked'));
  expect(boxes()).toEqual(details.map(() => 'false').concat('false', 'false'));
  fireEvent.click(screen.getAllByRole('checkbox', { name: '全选' })[0] as HTMLElement);
  expect(new Set(boxes())).toEqual(new Set(['true']));
});

it('begins with the order that a list has, and shows it as it is by now', async () => {
  let answer: ((now: OrderRecord) => void) | undefined;
  sandbox.answer(apiMap.orderv2.getOrder, () => new Promise<OrderRecord>((resolve) => (answer = resolve)));
  render(<OrderDetailContent orderId={order.id} order={order} packageIndex={-1} />);
  await screen.findByText('复制单号');
  await waitFor(() => expect(answer).toBeTruthy());
  answer?.({ ...order, description: '请尽快发货' });
  await screen.findByText('请尽快发货');
});
