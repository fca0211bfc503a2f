import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import ShopGoodsSearchScreen from './ShopGoodsSearchScreen';

startSandbox();

it('offers what many look for to somebody who has never searched', async () => {
  render(<ShopGoodsSearchScreen route={{ key: 'a', name: 'ROUTES_SHOP_GOODS_SEARCH', params: { id: 1 } }} />);
  expect(await screen.findByText('热门搜索')).toBeTruthy();
});
