import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Store } from '@/framework/store/Store';
import { goodsDetailKey, type LoadedGoods } from '@/utils/item/LoadedGoods';
import { goodsOf } from './goodsActions';
import { ItemBottomBar } from './ItemBottomBar';

const sandbox = startSandbox();

it('sends one request for two quick presses on the heart', async () => {
  signInAs(sandbox, 'empty-account');
  Store.update(goodsDetailKey('page'), { gid: 4200101 } as LoadedGoods);
  render(<ItemBottomBar storeKey="page" showSaleAttrMultiSheet={() => undefined} />);
  const heart = screen.getByText('收藏');
  fireEvent.click(heart);
  fireEvent.click(heart);
  await waitFor(() => expect(goodsOf('page').is_follow).toBe(true));
  expect(sandbox.calls.filter((call) => /goods\.(add|cancel)/.test(call))).toHaveLength(1);
});
