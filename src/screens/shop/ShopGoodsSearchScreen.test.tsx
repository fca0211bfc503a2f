import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { Navigator } from '../../framework/navigation/Navigator';
import ShopGoodsSearchScreen from './ShopGoodsSearchScreen';

startSandbox();

it('offers what many look for to somebody who has never searched', async () => {
  render(<ShopGoodsSearchScreen route={{ key: 'a', name: 'ROUTES_SHOP_GOODS_SEARCH', params: { id: 1 } }} />);
  expect(await screen.findByText('热门搜索')).toBeTruthy();
});

it.each([
  ['上装', { id: 1, cid: 16, isVoskCategory: false, categoryName: '上装' }],
  ['牛仔裤', { id: 1, keyword: '牛仔裤' }],
])('searches the stall for %s, though it was opened from a category', async (value, results) => {
  const to = vi.spyOn(Navigator, 'to').mockReturnValue();
  const params = { id: 1, cid: 16, isVoskCategory: false, categoryName: '上装' };
  render(<ShopGoodsSearchScreen route={{ key: 'a', name: 'ROUTES_SHOP_GOODS_SEARCH', params }} />);
  fireEvent.change(screen.getByRole('textbox'), { target: { value } });
  fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' });
  await waitFor(() => expect(to).toHaveBeenCalledWith('ROUTES_SEARCH_RESULT_SHOP', results));
});
