import { beforeEach, expect, it } from 'vitest';
import type { CartInfo, CartShop, StallDiscounts } from '@/framework/api/records/cart';
import type { InvalidType } from '@/framework/config/enums/propTypes';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { getSelectedOrders } from './getSelectedOrders';

beforeEach(() => {
  new Store({ state: { order: {} } });
});

const tiers = [
  { batchSizeFrom: 10, batchSizeTo: 49, supplyChainPrice: 11 },
  { batchSizeFrom: 60, batchSizeTo: 99, supplyChainPrice: 10.15 },
];
const skus = [
  { color: '红', size: 'M', supplyChain: [] },
  { color: '红', size: 'L', supplyChain: tiers },
];

const line = (given: Partial<CartInfo>) =>
  ({ shopID: 1, color: '红', size: 'M', count: 1, skuPrice: 1250, skus, selected: true, ...given }) as CartInfo;

const stall = (...cartInfos: CartInfo[]) => ({ shopID: 1, cartInfos }) as CartShop;

it.each<[string, Partial<CartInfo>[], StallDiscounts, string, number]>([
  ['nothing', [], {}, '0.00', 0],
  ['only what is ticked', [{ count: 3 }, { count: 5, selected: false }], {}, '37.50', 0],
  ['each piece less the stall’s discount', [{ count: 3 }, { count: 3 }], { 1: 0.5 }, '75.00', 3],
  ['a discount that comes as text', [{ count: 3 }], { 1: '0.1', 2: 9 }, '37.50', 0.3],
  ['a discount of parts of a fen', [{ count: 8 }], { 1: 0.125 }, '100.00', 1],
  ['the tier’s first count', [{ size: 'L', count: 10 }], {}, '110.00', 0],
  ['the tier’s last count', [{ size: 'L', count: 49 }], {}, '539.00', 0],
  ['a count between two tiers', [{ size: 'L', count: 55 }], {}, '687.50', 0],
  ['the others beside a line without a price', [{ count: 3 }, { skuPrice: undefined }], {}, '37.50', 0],
  ['another size’s tiers left aside', [{ size: 'M', count: 10 }], {}, '125.00', 0],
  [
    'prices that binary numbers can’t hold',
    [
      { size: 'L', count: 67 },
      { skuPrice: 29, count: 3 },
    ],
    {},
    '680.92',
    0,
  ],
])('adds up %s', (_what, lines, discounts, amount, discount) => {
  expect(getSelectedOrders([stall(...lines.map(line))], [], discounts)).toMatchObject({ amount, discount });
});

const invalid = (type: InvalidType, selected: boolean) => line({ type, selected });

it.each<[string, boolean, boolean, CartInfo[], boolean, number]>([
  ['out-of-stock lines count', false, true, [invalid('outOfStock', true)], true, 2],
  ['an unticked one too', false, true, [invalid('outOfStock', false)], false, 1],
  ['other invalid lines don’t', false, true, [invalid('offShelf', false), invalid('preSale', true)], true, 1],
  ['while editing all do, and nothing is ordered', true, true, [invalid('offShelf', false)], false, 0],
  ['all ticked while editing', true, true, [invalid('offShelf', true)], true, 0],
])('tells what is ticked: %s', (_what, isEditing, selected, invalidLines, allChecked, checkedCount) => {
  Store.update(STATEKEYS.ORDER_IS_EDITING, isEditing);
  const summary = getSelectedOrders([stall(line({ selected }))], invalidLines);
  expect(summary).toMatchObject({ allChecked, checkedCount });
  expect(summary.selectedCartInfos).toHaveLength(checkedCount);
});
