import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { Navigator } from '@/framework/navigation/Navigator';
import ShopGoodsSearchScreen from './ShopGoodsSearchScreen';

const sandbox = startSandbox();

it('offers what many look for to somebody who has never searched', async () => {
  render(<ShopGoodsSearchScreen route={{ key: 'a', name: 'ROUTES_SHOP_GOODS_SEARCH', params: { id: 1 } }} />);
  expect(await screen.findByText('热门搜索')).toBeTruthy();
});

it.each([
  ['上装', {}],
  ['牛仔裤', { keyword: '牛仔裤' }],
])('searches a category for %s, and suggests only what is in it', async (value, words) => {
  const to = vi.spyOn(Navigator, 'to').mockReturnValue();
  const params = { id: 1, cid: 16, isVoskCategory: false, categoryName: '上装' };
  const asked = vi.fn();
  sandbox.answer(apiMap.market.getShopGoodsList, (query) => {
    asked(query);
    return { shop: { zdid: 42 }, goods: { items: [], page: 1, pageSize: 20, pageCount: 0, total: 0 } };
  });
  render(<ShopGoodsSearchScreen route={{ key: 'a', name: 'ROUTES_SHOP_GOODS_SEARCH', params }} />);
  fireEvent.change(screen.getByRole('textbox'), { target: { value } });
  fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' });
  await waitFor(() => expect(to).toHaveBeenCalledWith('ROUTES_SEARCH_RESULT_SHOP', { ...params, ...words }));
  await waitFor(() => expect(asked).toHaveBeenCalledWith(expect.objectContaining({ keyWord: value, cateID: 16 })));
});
