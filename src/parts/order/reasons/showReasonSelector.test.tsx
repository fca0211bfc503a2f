import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { Root } from '@/components/overlay/Root';
import { showReturnReasonSelector } from './showReasonSelector';

const sandbox = startSandbox();

it('says that the reasons for a return couldn’t be loaded, not that there are none, and loads them at the next press', async () => {
  render(<Root />);
  addFault(sandbox.world, { on: 'dict', status: 502 });
  const press = () => void showReturnReasonSelector({ title: '退货原因' });
  press();
  await screen.findByText(/^获取退货原因失败/);
  expect(screen.queryByText('暂无可选原因')).toBeNull();
  clearFaults(sandbox.world);
  press();
  await screen.findByText('质量问题');
});
