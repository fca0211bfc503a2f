/*
 * Plays through the life of older orders by way of ApiClient: listing, paying, confirming, refunds
 * and returns. Each test signs in as a buyer whose orders cover many states, picks one in the
 * state it needs, and moves the sandbox's clock to let the other side act. Results are checked in
 * the API's answers and, for money, in the wallet of the world itself. The numbers in the tests
 * are line and application statuses, and 90000 is the code of a refusal.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import type { LegacyOrder, LegacyOrderGoods, LegacyRefundReturnDetail } from '@/framework/api/records/legacyOrder';
import { signInAs } from '../../tests/sandbox/signInAs';
import { startSandbox } from '../../tests/sandbox/startSandbox';
import { accountOfScenario, type Account } from '../world/accounts';
import { walletOf } from '../world/wallets';

const sandbox = startSandbox();
let buyer: Account;
beforeEach(() => {
  signInAs(sandbox, 'buyer-full');
  // The lookup may find no account as far as its type tells, hence the cast. The account is needed
  // to read the wallet directly.
  buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
});

const list = async (nav: string, page = 1): Promise<LegacyOrder[]> =>
  (await ApiClient.order.getOrderList({ nav, page, pageSize: 10 })).data.items;
/**
 * Finds the first order on the first page of a tab that has a line in the given status with at
 * least so many pieces. Throwing names the missing state, where an undefined order would fail
 * somewhere later in the test.
 */
const orderWith = async (nav: string, status: number, amount = 1): Promise<[LegacyOrder, LegacyOrderGoods]> => {
  for (const order of await list(nav)) {
    const line = order.list.find((one) => one.status === status && one.amount >= amount);
    if (line) return [order, line];
  }
  throw new Error(`No ${nav} order has a line at ${status}`);
};
/**
 * An order held by a test is an earlier answer, so changes show only after loading it again.
 */
const again = async ({ common_params }: LegacyOrder): Promise<LegacyOrder> =>
  (await ApiClient.order.getOrderDetail({ order_id: common_params.order_id })).data;
const detail = async (id: string): Promise<LegacyRefundReturnDetail> =>
  (await ApiClient.order.getRefundReturnBatchDetail({ id })).data;
/**
 * The wallet counts in hundredths of a yuan while the API's order sums are in yuan.
 */
const yuanInWallet = (): number => walletOf(sandbox.world, buyer).money / 100;
/**
 * Moves the sandbox's clock by so many seconds; the test itself doesn't pause.
 */
const wait = (seconds: number): void => sandbox.world.clock.advance(seconds);

it('lists orders in every state, each under its tab, with sums that add up', async () => {
  // The tabs come from the API, so a tab added there is tested without a change here.
  const tabs = Object.values((await ApiClient.order.getOrderNav({})).data).map(({ value }) => value);
  for (const nav of tabs) {
    const orders = await list(nav);
    expect(orders.length, nav).toBeGreaterThan(0);
    // Comparing sets demands that all orders under a tab share its status. The tab for all orders
    // mixes them and is left out.
    if (nav !== 'all') expect(new Set(orders.map(({ common_params }) => common_params.status))).toEqual(new Set([nav]));
    for (const { common_params: sums, list: lines, gift_or_wraps = [] } of orders) {
      // Gifts and wrapping count as wares: two pieces at 30 and a wrapping at 5 make 65, to which
      // the service, checking and postage fees are added.
      const wares = [...lines, ...gift_or_wraps].reduce((sum, { price, amount }) => sum + price * amount, 0);
      const fees = sums.daifa_service_fee + sums.daifa_check_fee + sums.express;
      // Sums of yuan with fractions aren't exact in floating point, so they are compared to five
      // decimals.
      expect(sums.price_total).toBeCloseTo(wares + fees, 5);
    }
  }
});

it('cancels what isn’t paid and confirms what was sent, each only once', async () => {
  const [unpaid] = await orderWith('WAIT_USER_PAY', 0);
  const [sent] = await orderWith('SENDING', 12);
  const moves = [
    [unpaid, { currentStatus: 0, nextStatus: -20 }, 'CLOSED'],
    [sent, { currentStatus: 12, nextStatus: 50 }, 'SUCCESS'],
  ] as const;
  for (const [order, states, status] of moves) {
    const move = { order_id: order.common_params.order_id, ...states };
    await ApiClient.order.postOrderStatusMove(move);
    expect((await again(order)).common_params.status).toBe(status);
    // The move is repeated unchanged. Its currentStatus is out of date by then, so the second
    // attempt must be refused.
    await expect(ApiClient.order.postOrderStatusMove(move)).rejects.toMatchObject({ code: 90000 });
  }
});

it('shows the way of the own parcels, and of nobody else’s', async () => {
  const [{ common_params }] = await orderWith('SENDING', 12);
  const number = String(common_params.express_bill?.express_no);
  const { data } = await ApiClient.order.getExpressDetail({ express_no: number });
  expect(data.list.length).toBeGreaterThan(1);
  // A result of 1 means that the first entry's time sorts after the last one's, so the newest step
  // comes first.
  expect(data.list[0]?.time.localeCompare(String(data.list.at(-1)?.time))).toBe(1);

  // From here on another buyer is signed in, with orders of their own, who asks for the parcel and
  // the order of the first.
  signInAs(sandbox, 'buyer-long');
  expect((await list('all')).length).toBe(10);
  const strange = [
    ApiClient.order.getExpressDetail({ express_no: number }),
    ApiClient.order.getOrderDetail({ order_id: common_params.order_id }),
    ApiClient.order.postOrderDelay({ order_id: common_params.order_id }),
  ];
  for (const asked of strange) await expect(asked).rejects.toMatchObject({ code: 90000 });
});

describe('a refund', () => {
  it('of two of three pieces pays back the sum that was named, once', async () => {
    // Asks for a line of at least three pieces, so that refunding two leaves something behind.
    const [order, line] = await orderWith('WAIT_SEND', 2, 3);
    const { order_id } = order.common_params;
    const share = { order_son_id: line.order_son_id, amount: 2 };
    const { total } = (await ApiClient.order.postDaifaBatchRefundCalculate({ order_id, refundInfo: [share] })).data;
    const fee = (await ApiClient.order.getOrderCalRefundMoney({ order_id, order_info: [share] })).data;
    // Both calculations must name the same sum, and the fee for the goods must cover the two
    // pieces asked for.
    expect([fee.total, fee.item.goods_fee.amount]).toEqual([total, 2]);

    const before = yuanInWallet();
    // Kept as a function because the same application is sent twice; the second must fail while
    // the first is running.
    const apply = () => ApiClient.order.postBatchRefundAction({ action: 'apply', type: 'refund', params: [share] });
    const { id } = (await apply()).data;
    await expect(apply()).rejects.toMatchObject({ code: 90000 });
    expect((await detail(id)).refund_info?.total_price).toBe(total);
    // The 16 seconds let the team decide. That the status is then 16 too is a coincidence.
    wait(16);
    expect((await detail(id)).status).toBe(16);
    wait(60);
    // The refund splits the line of three: one piece stays at 2, and the two refunded ones form a
    // line of their own at 16. The last entry is another line, which the refund doesn't touch.
    expect((await again(order)).list.map(({ amount, status }) => [amount, status])).toEqual([
      [1, 2],
      [2, 16],
      [1, 2],
    ]);
    expect(yuanInWallet()).toBeCloseTo(before + total, 5);
    const [bill] = (await ApiClient.pay.getBills({ page: 1, pageSize: 5 })).data.items;
    // The bill is in hundredths, and rounding removes what floating point adds when the sum is
    // multiplied.
    expect(bill?.money).toBe(Math.round(total * 100));
  });

  it('of a whole order brings the postage back with the last piece and closes the order', async () => {
    const [order] = await orderWith('WAIT_SEND', 2, 3);
    const before = yuanInWallet();
    // Lines are refunded one by one, with time for each to finish, so that the last one meets an
    // order with nothing else left in it.
    for (const { order_son_id, amount } of order.list) {
      const params = [{ order_son_id, amount }];
      await ApiClient.order.postBatchRefundAction({ action: 'apply', type: 'refund', params });
      wait(16);
    }
    expect((await again(order)).common_params.status).toBe('CLOSED');
    // The total was read before the refunds and includes the fees, so the wallet must have got
    // back everything that was paid.
    expect(yuanInWallet()).toBeCloseTo(before + order.common_params.price_total, 5);
  });

  it('that was refused is handed in again or taken back', async () => {
    const [order, line] = await orderWith('WAIT_SEND', 6);
    const { order_id } = order.common_params;
    const params = [{ order_son_id: line.order_son_id, amount: line.amount }];
    const { id } = (await ApiClient.order.postBatchRefundAction({ action: 'apply', type: 'refund', params })).data;
    wait(16);
    const refused = await detail(id);
    // A refusal must come with a reason and with a time at which the application ends by itself.
    expect([refused.status, refused.reject_reason !== '', refused.list[0]?.auto_cancel_time !== '']).toEqual([
      15,
      true,
      true,
    ]);

    const move = { order_id, order_son_ids: [line.order_son_id] };
    // From refused (15) back to asked (14), and in the next call from there to 6, the status that
    // the line had before.
    await ApiClient.order.postOrderStatusMove({ ...move, currentStatus: 15, nextStatus: 14, params });
    await ApiClient.order.postOrderStatusMove({ ...move, currentStatus: 14, nextStatus: 6 });
    const ended = (await ApiClient.order.getRefundReturnSingleStatus({ order_son_id: line.order_son_id })).data;
    // The application ends as withdrawn with -999, while its line has returned to 6.
    expect([ended.status, ended.list[0]?.status]).toEqual([-999, 6]);
  });
});

describe('a return', () => {
  // Two voucher pictures in one text with a comma between them; the detail must later show two.
  const reasons = { reason: '尺码不合适', mark: '换码', file_code: '/pictures/uploads/1.jpg,/pictures/uploads/2.jpg' };

  it('that the team must agree to asks for the parcel’s number, and pays when the goods are back', async () => {
    const orders = await list('SENDING');
    // Looks for team 421 in particular, because the test needs a team that has to agree before
    // anything is sent back.
    const order = orders.find(
      ({ common_params, list: [line] }) => common_params.team?.id === 421 && line?.status === 12,
    );
    const [line] = order?.list ?? [];
    if (!order || !line) throw new Error('No order of that team was sent');
    const params = [{ order_son_id: line.order_son_id, amount: 1, ...reasons }];
    const before = yuanInWallet();
    const { id } = (await ApiClient.order.postBatchRefundAction({ action: 'apply2', type: 'return', params })).data;
    // Without any waiting the return is merely asked for; the 16 seconds after this bring the
    // team's consent, status 19.
    expect((await detail(id)).status).toBe(18);
    wait(16);
    const move = { order_id: order.common_params.order_id, order_son_ids: [line.order_son_id] };
    const send = { ...move, currentStatus: 19, nextStatus: 20 };
    // An empty number is refused and must leave the status at 19, or the same move with a number
    // couldn't succeed right after.
    await expect(ApiClient.order.postOrderStatusMove({ ...send, express_no: '' })).rejects.toMatchObject({
      code: 90000,
    });
    await ApiClient.order.postOrderStatusMove({ ...send, express_no: '780001' });
    // The number can still be corrected while the parcel is under way, and the detail must show
    // the second one.
    await ApiClient.order.postEditReturnExpressNo({ order_son_id: move.order_son_ids, express_no: '780002' });
    const under = await detail(id);
    expect([under.express_bill?.express_no, under.mark, under.refund_attachment_img.length]).toEqual([
      '780002',
      '换码',
      2,
    ]);
    expect((await ApiClient.order.getExpressDetail({ express_no: '780002' })).data.list.length).toBe(1);
    wait(21);
    const { status, refund_info } = await detail(id);
    // A missing refund_info gives NaN, which is close to nothing, so the test fails instead of
    // passing with a refund of zero.
    expect([status, yuanInWallet()]).toEqual([22, expect.closeTo(before + (refund_info?.total_price ?? NaN), 5)]);
  });

  it('ends by itself when nobody sends anything back', async () => {
    const [order, line] = await orderWith('SENDING', 19);
    // Eight days pass on the sandbox's clock without a parcel number being handed in.
    wait(8 * 86400);
    signInAs(sandbox, 'buyer-full');
    // The line is back at 12, as sent, and no longer names an application.
    expect((await again(order)).list.find(({ order_son_id }) => order_son_id === line.order_son_id)).toMatchObject({
      status: 12,
      mission_id: '',
    });
  });
});
