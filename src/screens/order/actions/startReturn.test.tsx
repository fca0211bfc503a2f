import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Root } from '@/components/overlay/Root';
import type { OrderRecord, PackageRecord } from '@/framework/api/records/order';
import { Navigator } from '@/framework/navigation/Navigator';
import { startReturn } from './startReturn';

it('resolves once the notice is closed, even without its button', async () => {
  render(<Root />);
  const order = { suspendReturningMsg: '春节期间暂停退货', isSuspendReturning: true } as OrderRecord;
  const opened = vi.spyOn(Navigator, 'to');
  let press: Promise<void> | undefined;
  act(() => void (press = startReturn(order, {} as PackageRecord)));
  expect(screen.getByText('春节期间暂停退货')).toBeTruthy();
  act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
  await expect(press).resolves.toBeUndefined();
  expect(opened).not.toHaveBeenCalled();
});
