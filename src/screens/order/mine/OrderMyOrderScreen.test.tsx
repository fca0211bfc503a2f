import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { giveRoom } from '../../../../tests/giveRoom';
import { signInAs } from '../../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import OrderMyOrderScreen from './OrderMyOrderScreen';

const sandbox = startSandbox();
giveRoom();

it('shows the tab that it is opened for, also when it lies further down already', async () => {
  signInAs(sandbox, 'buyer-full');
  const routeTo = (nav: string) => ({ key: '', name: '', params: { nav } });
  const { rerender } = render(<OrderMyOrderScreen route={routeTo('success')} />);
  const tabInSight = () => screen.getByRole('tab', { selected: true }).textContent;
  await screen.findAllByRole('tab');
  expect(tabInSight()).toContain('已完成');
  rerender(<OrderMyOrderScreen route={routeTo('unpaid')} />);
  expect(tabInSight()).toContain('待付款');
});
