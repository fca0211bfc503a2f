import { render, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { giveRoom } from '../../../../tests/giveRoom';
import { signInAs } from '../../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { apiMap } from '../../../framework/api/apiMap';
import OrderMyOrderScreen from './OrderMyOrderScreen';

const sandbox = startSandbox();
giveRoom();

it('shows the tab that it is opened for, also when it lies further down already', async () => {
  signInAs(sandbox, 'buyer-full');
  const routeTo = (nav: string) => ({ key: '', name: '', params: { nav } });
  const asked: unknown[] = [];
  sandbox.answer(apiMap.orderv2.getOrders, ({ type }) => {
    asked.push(type);
    return { items: [], total: 0, page: 1, pageSize: 10, pageCount: 0 };
  });
  const { rerender } = render(<OrderMyOrderScreen route={routeTo('success')} />);
  await waitFor(() => expect(asked).toEqual(['success']));
  rerender(<OrderMyOrderScreen route={routeTo('unpaid')} />);
  await waitFor(() => expect(asked).toEqual(['success', 'unpaid']));
});
