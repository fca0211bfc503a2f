import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { childKey } from '@/framework/store/stateKey';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { ShopFunctionMenu } from './ShopFunctionMenu';

startSandbox();

it.each([
  [0, '备货管理'],
  [7, '7备货管理'],
  [100, '99+备货管理'],
])('tells that %d pieces wait', (count, text) => {
  Store.update(childKey(STATEKEYS.USER_COUNT, 'stock_num'), count);
  render(<ShopFunctionMenu />);
  expect(screen.getByRole('button', { name: /备货管理/ }).textContent).toBe(text);
});
