import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { cartOf, removeFromCart } from '@/sandbox/world/cart';
import type { Goods } from '@/sandbox/world/goods/goods';
import { setLinePrice, skuLines } from '@/sandbox/world/goods/skuLines';
import type { Order } from '@/sandbox/world/trade/Order';
import { ordersOf } from '@/sandbox/world/trade/orderBook';
import { beginBuying } from '@/tests/sandbox/buying';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Navigator } from '@/framework/navigation/Navigator';
import type { ScreenParams } from '@/framework/navigation/ScreenParams';
import { formatPrice } from '@/utils/common/formatPrice';
import { toFen, toYuan } from '@/utils/money/fen';
import { getOrderDetail } from '@/utils/order/getOrderDetail';
import { UnitPrice } from '../confirm/goods/UnitPrice';
import { OrderPlan } from '../confirm/plan/OrderPlan';
import { buyAgain } from './buyAgain';

const sandbox = startSandbox();
let buyer: Account;
/** In two packages, which share the pieces of one goods. */
let parted: Order;
let elsewhere: Order;

const waresOf = ({ parcels }: Order) =>
  parcels.flatMap(({ pieces }) => pieces.flatMap(({ ware }) => (ware.kind === 'Goods' ? ware : [])));
const goodsOf = (order: Order): Goods[] => waresOf(order).map(({ goods }) => goods);

beforeEach(() => {
  beginBuying(sandbox);
  buyer = accountOfScenario(sandbox.world, 'buyer-full') as Account;
  const orders = ordersOf(sandbox.world, buyer);
  parted = orders.find(({ parcels }) => parcels.length === 2) as Order;
  elsewhere = orders.find(({ zdid }) => zdid === 48) as Order;
  // One piece of its last goods has another size than the other.
  const last = parted.parcels[1]?.pieces.at(-1);
  if (last?.ware.kind === 'Goods') {
    const { goods, size } = last.ware;
    last.ware = { ...last.ware, size: goods.sizes.find((one) => one !== size) ?? '' };
  }
  for (const goods of [...goodsOf(parted), ...goodsOf(elsewhere)]) {
    goods.isOnSale = true;
    goods.stall.dropship.isOutOfService = false;
  }
  render(<Root />);
});

interface Line {
  gid: number | string;
  color: string;
  size: string;
  count: number;
}

/** How many pieces of each goods, colour and size. */
const count = (lines: readonly Line[]): Record<string, number> => {
  const counts: Record<string, number> = {};
  for (const line of lines) {
    const sku = [line.gid, line.color, line.size].join();
    counts[sku] = (counts[sku] ?? 0) + line.count;
  }
  return counts;
};
const ordered = (...orders: Order[]) =>
  count(orders.flatMap(waresOf).map(({ goods: { gid }, ...sku }) => ({ ...sku, gid, count: 1 })));

it('orders as many pieces of each goods as there were in all packages', async () => {
  const moves = vi.spyOn(Navigator, 'to').mockReturnValue().mock.calls as unknown[][];
  await buyAgain(await getOrderDetail(parted.id));
  const confirmation = moves[0]?.[1] as ScreenParams['ROUTES_ORDER_CONFIRM'];
  expect(count(confirmation.goods.map(({ goodsID: gid, ...line }) => ({ ...line, gid })))).toEqual(ordered(parted));
});

it('shows the colours as they were ordered', async () => {
  const moves = vi.spyOn(Navigator, 'to').mockReturnValue().mock.calls as unknown[][];
  for (const { ware } of parted.parcels.flatMap(({ pieces }) => pieces))
    if (ware.kind === 'Goods') ware.color = ware.goods.colours.at(-1) ?? '';
  const order = await getOrderDetail(parted.id);
  await buyAgain(order);
  const goods = (moves[0]?.[1] as Partial<ScreenParams['ROUTES_ORDER_CONFIRM']> | undefined)?.goods ?? [];
  expect(goods.length).toBeGreaterThan(0);
  const ordered = order.pkgs.flatMap(({ sameType }) => sameType.map(({ image }) => image));
  expect(ordered).toEqual(expect.arrayContaining(goods.map(({ img }) => img)));
});

it('lists what each piece costs today in the number that is ordered, and until that is known, what it has cost', async () => {
  const moves = vi.spyOn(Navigator, 'to').mockReturnValue().mock.calls as unknown[][];
  const order = await getOrderDetail(parted.id);
  for (const goods of goodsOf(parted)) for (const sku of skuLines(sandbox.world, goods)) setLinePrice(sku, 77);
  await buyAgain(order);
  const confirmation = moves[0]?.[1] as ScreenParams['ROUTES_ORDER_CONFIRM'];
  const { goods } = confirmation;
  const paid = order.pkgs.flatMap(({ sameType }) => sameType.map(({ price }) => `约¥${formatPrice(toYuan(price))}`));
  render(goods.map((line) => <UnitPrice key={`${line.goodsID} ${line.color} ${line.size}`} line={line} style={{}} />));
  const shown = () => screen.getAllByText(/¥/).map(({ textContent }) => textContent);
  expect(paid).toEqual(expect.arrayContaining(shown()));
  await waitFor(() => expect(shown().join()).not.toContain('约'));

  const plan = new OrderPlan(goods);
  await plan.retryFailed();
  const listed = shown().map((price, place) => toFen(price.slice(1)) * (goods[place]?.count ?? 0));
  expect(plan.state.fees.map(({ goodsTotal }) => goodsTotal.original)).toEqual([
    listed.reduce((sum, fen) => sum + fen, 0),
  ]);
});

it('puts what is still on sale into the cart of its site, and nothing else', async () => {
  const [gone] = goodsOf(parted) as [Goods];
  gone.isOnSale = false;
  const [order, other] = [await getOrderDetail(parted.id), await getOrderDetail(elsewhere.id)];
  removeFromCart(
    sandbox.world,
    buyer,
    cartOf(sandbox.world, buyer).map(({ id }) => id),
  );
  await buyAgain({ ...order, pkgs: [...order.pkgs, ...other.pkgs] });
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByText('加入进货车成功, 注意存在多个站点的宝贝');
  const onSale = Object.entries(ordered(parted, elsewhere)).filter(([sku]) => !sku.startsWith(`${gone.gid},`));
  const inCart = cartOf(sandbox.world, buyer).map(({ goods: { gid }, ...line }) => ({ ...line, gid }));
  expect(count(inCart)).toEqual(Object.fromEntries(onSale));
});

it('orders nothing from a stall without dropship', async () => {
  const moved = vi.spyOn(Navigator, 'to').mockReturnValue();
  const [first] = goodsOf(parted) as [Goods];
  first.stall.dropship.isOutOfService = true;
  await buyAgain(await getOrderDetail(parted.id));
  await screen.findByText('存在无代发服务的宝贝，可先将宝贝加入进货车');
  expect(moved).not.toHaveBeenCalled();
});
