import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { accountOfScenario } from '@/sandbox/world/accounts';
import { cartOf } from '@/sandbox/world/cart';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { Navigator } from '@/framework/navigation/Navigator';
import { showLiveAllGoods } from './showLiveAllGoods';

mockLayoutSize();
const sandbox = startSandbox();

it('puts what a live room sells into the cart', async () => {
  vi.spyOn(Navigator.stackNavigation, 'isReady').mockReturnValue(true);
  signInAs(sandbox, 'empty-account');
  render(<Root />);
  await act(() => showLiveAllGoods(4201, []));
  const [choose] = await screen.findAllByLabelText(/^选择颜色尺码 /);
  fireEvent.click(choose as HTMLElement);
  const [more] = await screen.findAllByLabelText(/ 增加$/);
  fireEvent.click(more as HTMLElement);
  fireEvent.click(screen.getByText('加入进货车'));
  await screen.findByText('加入进货车成功');
  const account = accountOfScenario(sandbox.world, 'empty-account');
  await waitFor(() => expect(account && cartOf(sandbox.world, account)).toHaveLength(1));
});
