import { fireEvent, render, screen } from '@testing-library/react';
import { it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { mockLayoutSize } from '@/tests/mockLayoutSize';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import ShopRankingScreen from './ShopRankingScreen';

const sandbox = startSandbox();
mockLayoutSize();

it('asks again for categories that couldn’t be had, before it says that there are none', async () => {
  addFault(sandbox.world, { on: 'rank', status: 500, times: 3 });
  render(
    <Root>
      <ShopRankingScreen route={{ key: '', name: '', params: {} }} />
    </Root>,
  );
  await screen.findByText(/失败/);
  fireEvent.click(screen.getByText('筛选'));
  await screen.findByRole('heading', { name: '类目榜' });
});
