import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { beginScenario } from '@/sandbox/scenarios';
import { addFault } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import type { ConfirmGoods } from '@/framework/api/records/cart';
import { Navigator } from '@/framework/navigation/Navigator';
import { initConfirmOrderData } from './initConfirmOrderData';

const sandbox = startSandbox();
let opened: unknown[][];

beforeEach(() => {
  render(<Root />);
  opened = vi.spyOn(Navigator, 'to').mockReturnValue().mock.calls;
});

const goods = (count: number, given: Partial<ConfirmGoods> = {}, ...markets: number[]): ConfirmGoods[] =>
  Array.from({ length: count }, (_, index) => ({
    goodsID: index,
    siteID: 42,
    shopID: 42001,
    marketID: markets[index % markets.length] ?? 4202,
    title: '连衣裙',
    img: '',
    color: '红',
    size: 'M',
    count: 1,
    skuPrice: 100,
    status: 1,
    tags: '',
    hotLevel: 0,
    isAvailable: 0,
    ...given,
  }));

/** How many lines each order confirmation was opened with. */
const openedWith = (): number[] =>
  opened.map(([route, params]) => {
    expect(route).toBe('ROUTES_ORDER_CONFIRM');
    return (params as { goods: ConfirmGoods[] }).goods.length;
  });
const see = (words: RegExp) => screen.findByText(words);

it('opens order confirmation with as many lines as an order may have', async () => {
  await act(() => initConfirmOrderData(goods(100)));
  expect(openedWith()).toEqual([100]);
});

it.each([
  ['more lines', () => goods(101), /单个订单不能超过 100 款商品/],
  ['a market without a team', () => goods(1, {}, 4201), /您购买的商品暂无代发提供服务/],
  ['several markets without a common team', () => goods(2, {}, 4201, 4202), /建议您各个市场分开下单/],
  ['nothing', () => [], /暂无选中商品/],
])('refuses %s, and says why', async (_what, given, words) => {
  beginScenario(sandbox.world, 'no-team');
  await act(() => initConfirmOrderData(given()));
  await see(words);
  expect(opened).toEqual([]);
});

it.each([
  ['我再想想', []],
  ['确定下单', [2]],
])('asks before goods are ordered that are out of stock: %s', async (answer, lines) => {
  const order = initConfirmOrderData(goods(2, { isOutOfStock: true }));
  await see(/建议您跟档口再次确定是否有货再下单/);
  await act(async () => {
    fireEvent.click(screen.getByText(answer));
    await order;
  });
  expect(openedWith()).toEqual(lines);
});

it('says that it failed and opens nothing', async () => {
  addFault(sandbox.world, { on: 'team.list', code: 90000, msg: '系统繁忙' });
  await act(() => initConfirmOrderData(goods(1)));
  await see(/系统繁忙/);
  expect(opened).toEqual([]);
});
