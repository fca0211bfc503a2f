import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { Root } from '@/components/overlay/Root';
import { apiMap } from '@/framework/api/apiMap';
import type { StallService } from '@/framework/api/records/dictionary';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { showServiceSelectSheet } from './showServiceSelectSheet';

const sandbox = startSandbox();
const service = (id: number): StallService => ({ id, icon: '', title: `服务${id}`, desc: '' });

it('gives back what was ticked, as texts behind what was there', async () => {
  Store.update(STATEKEYS.DICTIONARY_SERVICE, [1, 2, 3].map(service));
  const confirm = vi.fn();
  render(<Root>{null}</Root>);
  await act(async () => void showServiceSelectSheet(confirm, [1, 2]));
  fireEvent.click(await screen.findByRole('checkbox', { name: '服务2', checked: true }));
  fireEvent.click(screen.getByRole('checkbox', { name: '服务3' }));
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(confirm.mock.calls).toEqual([[[1, '3']]]));
});

it('says why when the services can’t be had, and leaves everything as it was', async () => {
  Store.update(STATEKEYS.DICTIONARY_SERVICE, undefined);
  sandbox.answer(apiMap.common.getDictionary, refuse('稍后再试'));
  const confirm = vi.fn();
  render(<Root>{null}</Root>);
  await act(async () => void showServiceSelectSheet(confirm, ['5']));
  await screen.findByText('稍后再试');
  expect([screen.queryByText('确定'), confirm.mock.calls.length]).toEqual([null, 0]);
});
