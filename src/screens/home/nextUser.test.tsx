import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { clearUserData } from '../../utils/user/clearUserData';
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
