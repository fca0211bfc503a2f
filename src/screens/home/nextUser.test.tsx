import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { addFault, clearFaults } from '@/sandbox/world/faults';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import { foreground } from '@/framework/events/foreground';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { checkIMIsReady } from '@/utils/im/chatConnection';
import { clearUserData } from '@/utils/user/clearUserData';
import { ForEachUser } from './ForEachUser';
import { runStartupTasks } from './startupTasks';

const sandbox = startSandbox();

it('the home pages begin anew for another user, but not for a guest who signs in', () => {
  render(
    <ForEachUser>
      <input type="checkbox" aria-label="关注" />
    </ForEachUser>,
  );
  const isChosen = () => screen.getByLabelText<HTMLInputElement>('关注').checked;
  fireEvent.click(screen.getByLabelText('关注'));
  act(() => void signInAs(sandbox, 'buyer-full'));
  expect(isChosen()).toBe(true);
  act(clearUserData);
  expect(isChosen()).toBe(false);
});

it('web pages know the user again after a restart', async () => {
  signInAs(sandbox, 'buyer-full');
  void runStartupTasks();
  await vi.waitFor(() => expect(document.cookie).toContain(`seller-userId=${Store.get(STATEKEYS.USER_INFO)?.id}`));
});

it('chats come after all where the app started without a network', async () => {
  signInAs(sandbox, 'buyer-full');
  addFault(sandbox.world, { on: 'im.account.sign', status: 502 });
  void runStartupTasks();
  await vi.waitFor(() => expect(sandbox.countOf(apiMap.tencent_cloud.getAccountSign)).toBeGreaterThan(0));
  await vi.advanceTimersByTimeAsync(1000);
  clearFaults(sandbox.world);
  foreground.emit('returned', undefined);
  await vi.waitFor(async () => expect(await checkIMIsReady()).toBe(true));
});
