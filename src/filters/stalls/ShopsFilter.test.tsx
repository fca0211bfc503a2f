import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { emptyValue, pressBlock, type ShopFilterValue } from './ShopFilterValue';
import { ShopsFilter } from './ShopsFilter';

startSandbox();

it.each<[string, Parameters<typeof pressBlock>, Partial<ShopFilterValue>]>([
  ['chooses', [emptyValue, 'market', { id: 7, isMultiple: false }], { market: [7] }],
  [
    'takes the place of another',
    [{ ...emptyValue, market: [7] }, 'market', { id: 8, isMultiple: false }],
    { market: [8] },
  ],
  ['joins others', [{ ...emptyValue, service: [1] }, 'service', { id: 2, isMultiple: true }], { service: [1, 2] }],
  ['gives up', [{ ...emptyValue, service: [1, 2] }, 'service', { id: 1, isMultiple: true }], { service: [2] }],
  ['stands for all', [{ ...emptyValue, service: [1, 2] }, 'service', { isMultiple: true }], {}],
  [
    'takes what lies within along',
    [{ ...emptyValue, site: [42], market: [7], floor: [71] }, 'site', { id: 43, isMultiple: false }],
    { site: [43] },
  ],
])('a press %s', (_what, press, left) => {
  expect(pressBlock(...press)).toEqual({ ...emptyValue, ...left });
});

it('opens the markets of a site and their floors, and counts what matches', async () => {
  const onConfirm = vi.fn(async ({ market }: ShopFilterValue) => (market.length > 0 ? 12 : 150));
  render(<ShopsFilter blocks={['site', 'market', 'floor']} onConfirm={onConfirm} onClose={() => undefined} />);
  const press = async (name: string) => fireEvent.click(await screen.findByText(name));
  expect(screen.queryByText('市场')).toBeNull();
  await press('广州');
  await screen.findByText('(150个档口)');
  await press('南岸服装城');
  await press('3F');
  await screen.findByText('(12个档口)');
  expect(onConfirm.mock.lastCall?.[0]).toMatchObject({
    site: [42],
    market: [expect.any(Number)],
    floor: [expect.any(Number)],
  });
  await press('重置');
  await waitFor(() => expect(screen.queryByText('楼层')).toBeNull());
  expect(onConfirm.mock.lastCall?.[0]).toEqual(emptyValue);
});
